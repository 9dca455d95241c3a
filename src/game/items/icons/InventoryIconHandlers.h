// Three plain icons of sprites and labels, for templates that do without the standard icon. Each asks its
// owner whether it may be tapped, and is grey where not. They sit on an object with a ClickOnDragViewHandler.
#pragma once

#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "foundation/Names.h"
#include "items/Items.h"
#include "ui/layout/SubPanelContainer.h"

namespace inn {

class HeroData;
class InventoryEnemyIconHandler;
class InventoryHeroIconHandler;
class InventoryItemIconHandler;
struct HeroSpec;

// The owner is a component above the icon, and so outlasts it.
template <class Icon> struct HeroIconClickHandlerInterface {
    virtual ~HeroIconClickHandlerInterface() = default;
    virtual bool CanClickHeroButton(Icon& iconHandler) = 0;
    virtual void OnHeroClicked(Icon& iconHandler, bool isLongPress) = 0;
};
using InventoryHeroIconClickHandlerInterface = HeroIconClickHandlerInterface<InventoryHeroIconHandler>;
using InventoryEnemyIconClickHandlerInterface = HeroIconClickHandlerInterface<InventoryEnemyIconHandler>;

struct InventoryItemIconClickHandlerInterface {
    virtual ~InventoryItemIconClickHandlerInterface() = default;
    virtual bool CanClickItemButton(InventoryItemIconHandler& iconHandler) = 0;
    virtual void OnItemClicked(InventoryItemIconHandler& iconHandler, bool isLongPress) = 0;
};

class PlainIconHandler : public Component {
public:
    Ref<Sprite> OverlaySprite; // the tick

    bool IsChecked() const { return OverlaySprite->Owner().IsSelfActive(); }
    void SetChecked(bool value) { OverlaySprite->Owner().SetActive(value); }
    void SetButtonEnabled(bool isEnabled);

    void OnStart() override;

    // --- Not used by the game yet
    void ToggleCheckState() { SetChecked(!IsChecked()); }
    bool IsButtonEnabled() const { return isButtonEnabled; }

protected:
    virtual void Tint(Colour colour) = 0;
    virtual void OnTapped(bool isLongPress) = 0;

    bool isButtonEnabled = false;
};

class FaceIconHandler : public PlainIconHandler {
public:
    OptionalRef<Label> LevelLabel, AccumLabel;
    Ref<Label> DebugIdLabel, StateLabel;
    Ref<Sprite> FaceSprite;
    const HeroSpec* TargetHeroSpec = nullptr;

protected:
    void ShowFace(const HeroSpec& spec, const HeroData* hero); // without a hero, as of level 1
    void ShowBlank();
    void Tint(Colour colour) override { FaceSprite->Tint = colour; }
};

// A long press reaches its owner even where a tap would not.
class InventoryHeroIconHandler : public FaceIconHandler {
public:
    OptionalRef<Label> QueueIndexLabel;
    std::shared_ptr<HeroData> TargetHeroData;

    // Throws for a hero without its row.
    void UpdateFrom(InventoryHeroIconClickHandlerInterface* handler, std::shared_ptr<HeroData> heroData,
                    const HeroSpec* heroSpec, bool isChecked);
    void SetEmpty();
    void UpdateStateLabel(const HeroData* heroData);

    // --- Not used by the game yet
    int SetCheckedWithIndexNumber(bool value, int index); // the number that it loses, or 0

private:
    void OnTapped(bool isLongPress) override;

    InventoryHeroIconClickHandlerInterface* clickHandler = nullptr;
    int queueIndex = 0;
};

class InventoryEnemyIconHandler : public FaceIconHandler {
public:
    int BaseLevel = 0;

    void UpdateFrom(InventoryEnemyIconClickHandlerInterface* handler, const HeroSpec* heroSpec,
                    int baseLevel);
    void SetEmpty();
    void UpdateStateLabel() { StateLabel->Text.clear(); }

private:
    void OnTapped(bool isLongPress) override;

    InventoryEnemyIconClickHandlerInterface* clickHandler = nullptr;
};

class InventoryItemIconHandler : public PlainIconHandler {
public:
    Ref<Label> MainValueLabel, StackCountLabel;
    Ref<Sprite> BackgroundSprite, IconSprite, RaritySprite;
    ItemPtr TargetItemInstance;

    void UpdateFrom(InventoryItemIconClickHandlerInterface* handler, ItemPtr itemInstance);
    void SetEmpty();

private:
    void Tint(Colour colour) override {
        BackgroundSprite->Tint = IconSprite->Tint = RaritySprite->Tint = colour;
    }
    void OnTapped(bool isLongPress) override;

    InventoryItemIconClickHandlerInterface* clickHandler = nullptr;
};

// --- Not used by the game yet

class InventoryHeroIconRowContainer : public SubPanelBase {
public:
    std::vector<Ref<InventoryHeroIconHandler>> Icons;
};

} // namespace inn
