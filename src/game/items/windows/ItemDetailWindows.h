// What a tap on an item opens. For null, none of these opens anything.
#pragma once

#include "engine/core/Bind.h"
#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "items/Items.h"
#include "ui/windows/UiWindow.h"

namespace inn {

class StandardIconDefaultHolder;
class UiEquipSalePriceHelper;
class UiEquipableClassHelper;
class UiWinPopUpEquipDetailItemInfo;

// The one of the two windows that fits the item.
void OpenItemDetails(const ItemPtr& item);

// Equipment and runes: values, wearer, price, and the lock.
class UiWinPopUpEquipDetail : public UiWindow {
public:
    static Ref<UiWinPopUpEquipDetail> Create(const ItemPtr& item);
    // Another player's, which has neither wearer nor lock.
    static Ref<UiWinPopUpEquipDetail> CreateForArenaResult(const ItemPtr& item);

    Ref<UiWinPopUpEquipDetailItemInfo> EquipmentStat;
    Ref<UiEquipableClassHelper> EquipableClassHelper;
    Ref<UiEquipSalePriceHelper> EquipSalePriceHelper;
    Ref<Label> IdLabel;
    OptionalRef<Object> OwnerInfo;
    OptionalRef<StandardIconDefaultHolder> OwnerHeroIcon;
    Ref<Object> LockButtonObject;
    Ref<Sprite> LockButtonSprite;

    ItemPtr TargetItem;
    Event<const ItemPtr&> OnLockStateChanged; // once the server has confirmed it

    void RefreshLockInfo();
    void OnLockButtonClicked();

private:
    static Ref<UiWinPopUpEquipDetail> Open(const ItemPtr& item, bool isArenaResult);
    void Init();
    void SetOwnerHeroInfo();
    void ShowNewLockState();

    bool isArenaResult = false;
};

// An icon that is only looked at.
class UiWinPopUpItemDetailIconHolder : public Component {
public:
    void UpdateFrom(const ItemPtr& itemInstance, bool forDisplay); // for display, without its count
};

// All other items: what they are good for, and their price.
class UiWinPopUpConsumableDetail : public UiWindow {
public:
    static constexpr int BaseDepth = 7000; // above whatever shows the item

    static Ref<UiWinPopUpConsumableDetail> Create(const ItemPtr& itemInstance);

    Ref<UiWinPopUpItemDetailIconHolder> IconHolder;
    Ref<Label> ItemNameLabel, ItemUseLabel;
    Ref<UiEquipSalePriceHelper> EquipSalePriceHelper;

    ItemPtr TargetItemInstance;

    void OnOkClicked() { Hide(); }

private:
    void Init();
};

} // namespace inn
