// The table of what an advent's points bring. The rungs that are reached are dimmed.
#pragma once

#include "engine/ui/Label.h"
#include "engine/ui/PictureWidget.h"
#include "engine/ui/Sprite.h"
#include "ui/lists/BaseListItem.h"
#include "ui/windows/UiWindow.h"
#include "wire/types/Heroes.h"
#include "wire/types/Items.h"
#include "wire/types/Quests.h"

namespace inn {

class AdvenceListContent;

class UIWinPopUpAdventDungeonRewards : public UiWindow {
public:
    static Ref<UIWinPopUpAdventDungeonRewards> Create();

    Ref<AdvenceListContent> RewardList;
};

// Its children are the stars; the lowest grade has one.
class AdventRewardListItemStarController : public Component {
public:
    void Init(HeroGrade grade) { ShowUpTo(static_cast<int>(grade)); }
    void Init(Rarity rarity) { ShowUpTo(static_cast<int>(rarity)); }

private:
    void ShowUpTo(int last) const;
};

// One of a rung's two rewards: a hero or an item with its stars, or an amount.
class AdventRewardPlace : public Component {
public:
    Ref<Sprite> RewardIcon;
    Ref<PictureWidget> RewardHeroIcon, RewardItemIcon;
    Ref<Label> RewardLabel;
    Ref<AdventRewardListItemStarController> StarController;

    void Show(AdventRewardType type, const std::string& value, const std::string& icon);
};

class AdventRewardListItem : public BaseListItem {
public:
    Ref<Label> Stage, AdventPoint;
    Ref<AdventRewardPlace> Reward1, Reward2;
    Ref<Object> Fader;

    void OnSetItemData(int index, ListEntry data) override; // throws for a rung without a first reward
};

} // namespace inn
