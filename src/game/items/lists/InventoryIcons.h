// The cells of inventory lists. Each keeps a standard icon and its context alike: what a window changes in
// the context is shown, and what it ticks or greys on the icon is written to the context.
#pragma once

#include "engine/core/Bind.h"
#include "engine/core/Component.h"
#include "items/lists/InventoryIconContext.h"

namespace inn {

class StandardIconHandler;

// Self is the class that derives from it.
template <class Self, class T> class InventoryIcon : public Component {
public:
    static constexpr int UpdatePlace = 2; // after the list has bound its rows
    using Target = T;

    Ref<StandardIconHandler> IconHandler;
    Event<Self&, bool> Clicked; // and whether it was held long
    ContextPtr<T> CurrentIconContext;

    static Self& CreateUnder(Object& row);
    void UpdateFrom(ContextPtr<T> context) { CurrentIconContext = std::move(context); }
    void Clear(bool isTemporary); // to an empty slot, or for a temporary one to nothing at all
    void OnAfterUpdate() override;

protected:
    virtual bool Shows(const T& target) const = 0;
    virtual void Draw(const InventoryIconContext<T>& context) = 0;
    // What else follows the context, before and after check mark and colour do.
    virtual void FollowFirst(InventoryIconContext<T>&) {}
    virtual void FollowLast(const InventoryIconContext<T>&) {}

private:
    void WriteBack(bool InventoryIconContext<T>::* field, bool value);
};

class InventoryIconEquip : public InventoryIcon<InventoryIconEquip, ItemPtr> {
    bool Shows(const ItemPtr& item) const override;
    void Draw(const InventoryIconContext<ItemPtr>& context) override;
    void FollowLast(const InventoryIconContext<ItemPtr>& context) override;
};

class InventoryIconConsumable : public InventoryIcon<InventoryIconConsumable, ItemPtr> {
public:
    Event<InventoryIconConsumable&, bool> DecreaseSellCountClicked;

    void OnStart() override;

private:
    bool Shows(const ItemPtr& item) const override;
    void Draw(const InventoryIconContext<ItemPtr>& context) override;
    void FollowLast(const InventoryIconContext<ItemPtr>& context) override;
};

class InventoryIconHero : public InventoryIcon<InventoryIconHero, std::shared_ptr<HeroData>> {
    bool Shows(const Target& hero) const override;
    void Draw(const InventoryIconContext<Target>& context) override;
    void FollowFirst(InventoryIconContext<Target>& context) override;
    void FollowLast(const InventoryIconContext<Target>& context) override;
};

// A guild's logo or a flag.
class InventoryIconOther : public InventoryIcon<InventoryIconOther, std::string> {
    bool Shows(const std::string& textureName) const override;
    void Draw(const InventoryIconContext<std::string>& context) override;
};

} // namespace inn
