// The one square icon for heroes, items and currencies: UI2/StandardIcon, 128 units wide. A template
// places one with a holder (StandardIconHolders.h), and it goes with that holder.
//
//     Holder->Icon().UpdateFrom(item);
//     Holder->Icon().OtherItemIconControl->UpdateFromGold(500);
//
// Each kind of content has its own control, which takes the icon over and clears the others: the last
// UpdateFrom decides. This header only names them: include the one that you ask, too.
#pragma once

#include "engine/core/Bind.h"
#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "items/Items.h"
#include "ui/icons/StandardIconPart.h"

#include <functional>

namespace inn {

class EquipmentStandardIconControl;
class HeroData;
class HeroStandardIconControl;
class HeroStateLabelControl;
class ItemSellCostControl;
class ItemSellCountControl;
class ItemStateLabelControl;
class MiscItemStandardIconControl;
class OtherItemStandardIconControl;
class PrismControl;
struct HeroSpec;

NAMED_ENUM(StandardIconClickHandler, Default, NoClick, Custom); // Default opens the details
NAMED_ENUM(ItemCountShowLocationType, Normal, CenterBottom, Hide);

class StandardIconHandler : public Component {
public:
    using ClickHandler = std::function<void(StandardIconHandler& icon, bool isLongPress)>;

    Ref<HeroStandardIconControl> HeroIconControl;
    Ref<EquipmentStandardIconControl> EquipmentIconControl;
    Ref<MiscItemStandardIconControl> MiscItemIconControl;
    Ref<OtherItemStandardIconControl> OtherItemIconControl;
    Ref<StandardIconCheckControl> CheckControl;
    Ref<StandardIconFaderControl> Fader;
    Ref<inn::HeroStateLabelControl> HeroStateLabelControl;
    Ref<inn::ItemStateLabelControl> ItemStateLabelControl;
    Ref<inn::ItemSellCostControl> ItemSellCostControl;
    Ref<inn::ItemSellCountControl> ItemSellCountControl;
    Ref<PrismControl> Prism;
    Ref<Label> FormationNumberLabel;
    Ref<Object> VisibleContents;
    Ref<Object> EmptyContents, Contents; // one of the two is shown
    Ref<Sprite> BaseIcon;                // the empty slot

    // --- Content
    HandlerType IconType = HandlerType::None;
    ItemCountShowLocationType ItemCountLocationType = ItemCountShowLocationType::Normal;

    // For display, it shows what kind of hero it is, and no levels.
    void UpdateFrom(const std::shared_ptr<HeroData>& heroData, bool forDisplay = false);
    void UpdateFrom(const HeroSpec& heroSpec, bool forDisplay);
    // The label is the count, or the reinforcement of equipment. Null clears the icon.
    void UpdateFrom(const ItemPtr& item, bool removeCountLabel = false);
    // An item of that kind, made for the occasion. Null changes nothing.
    void UpdateFrom(const ItemGenBaseSpec* itemSpec, int stackCount, bool removeCountLabel);
    void UpdateFrom(const ItemGenBaseSpec* itemSpec, bool setAsReward) {
        UpdateFrom(itemSpec, 1, setAsReward);
    }
    void SetIconType(HandlerType type);
    void SetItemCountLocationType(ItemCountShowLocationType type) { ItemCountLocationType = type; }
    ItemPtr TargetItemData() const;
    std::shared_ptr<HeroData> TargetHeroData() const;

    // --- Empty slots
    void Clear(); // as new, without its handlers
    void ClearAndShowBaseBackgroundImage();
    void ClearAndShowBaseBackgroundImage(HandlerType handlerType);
    void ClearAndShowUnavailableFormationBackgroundImage();
    void UpdateFormationNumber(int index);
    void ShowBaseIcon() { ShowSlot(true); }
    void HideBaseIcon() { ShowSlot(false); }
    bool IsCleared() const { return EmptyContents->IsSelfActive(); }
    void SetBaseIcon(std::string_view name) { BaseIcon->Name = name; }
    void HideAllContentsToMakeInvisibleIcon(); // its list can still be dragged by it
    void ShowContents() { VisibleContents->SetActive(true); }
    void RefreshDepth(int depth); // adds to that of every widget

    // --- Clicks. An icon without a hero, an item or a named picture ignores them.
    StandardIconClickHandler ClickHandlerType = StandardIconClickHandler::Default;
    void SetClickHandler(ClickHandler handler); // none: no clicks
    void SetClickHandlerType(StandardIconClickHandler type) { ClickHandlerType = type; }
    void SetClickableEvenWithNullData() { clickableEvenWithNullData = true; }
    void SetTouchable(bool isTouchable); // false: fingers reach what lies behind, such as a row's button
    void SetDecreaseSellCountClickHandler(ClickHandler handler) {
        OnDecreaseSellCountClickHandler = std::move(handler);
    }
    void OpenDetails(); // what a click does by default
    void OnClicked() { Click(false); }
    void OnDecreaseSellCountClicked();

    // --- Grey or not. While a label shows an abnormal state, only force changes that.
    Event<StandardIconHandler&> ButtonColorStatusChanged;
    bool IsButtonColorActive() const { return isButtonColorActive; }
    void SetButtonColor(bool isActive);
    void SetButtonColorInForce(bool isActive);

    void OnCreate() override;

    // --- Not used by the game yet
    void SetButtonColorForActive() { SetButtonColor(true); }
    void SetButtonColorForUnactive() { SetButtonColor(false); }
    void SetbuttonColorActiveInForce() { SetButtonColorInForce(true); }
    void SetButtonColorUnactiveInForce() { SetButtonColorInForce(false); }

private:
    void ShowSlot(bool isEmpty);
    bool HasContent() const;
    bool HasAbnormalState() const;
    std::string DisabledFrameName() const;
    void Click(bool isLongPress);
    void RemoveNewStatus();

    ClickHandler OnClickHandler;
    ClickHandler OnDecreaseSellCountClickHandler;
    bool clickableEvenWithNullData = false;
    bool isButtonColorActive = true;
};

} // namespace inn
