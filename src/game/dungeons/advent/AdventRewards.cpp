#include "dungeons/advent/AdventRewards.h"

#include "app/GameInstance.h"
#include "app/account/PlayerData.h"
#include "app/assets/Textures.h"
#include "data/SpecManagers.h"
#include "data/heroes/HeroSpecManager.h"
#include "data/items/ItemGenSpecManager.h"
#include "data/quests/AdventTaskSpecManagers.h"
#include "engine/core/Bindable.h"
#include "foundation/text/Format.h"
#include "ui/lists/AdvenceListContent.h"

namespace inn {

BINDABLE(UIWinPopUpAdventDungeonRewards, UiWindow, RewardList);
BINDABLE(AdventRewardListItemStarController, Component);
BINDABLE(AdventRewardPlace, Component, RewardIcon, RewardHeroIcon, RewardItemIcon, RewardLabel,
         StarController);
BINDABLE(AdventRewardListItem, BaseListItem, Stage, AdventPoint, Reward1, Reward2, Fader);

Ref<UIWinPopUpAdventDungeonRewards> UIWinPopUpAdventDungeonRewards::Create() {
    List<const AdventRewardSpec*> rungs = Empty;
    for (const AdventRewardSpec& rung : Specs().AdventRewardSpecManager->AllSpecs())
        rungs.Add(&rung);
    const auto window =
        Push<UIWinPopUpAdventDungeonRewards>("UI2/Window/AdventDungeon/WinPopUpAdventDungeonRewards");
    window->RewardList->SetData(rungs, true);
    window->Show();
    return window;
}

void AdventRewardListItem::OnSetItemData(int /*index*/, ListEntry data) {
    const AdventRewardSpec& rung = *data.As<const AdventRewardSpec*>();
    if (rung.RewardType1 == AdventRewardType::None)
        throw std::runtime_error("Advent First Reward is empty!");
    Stage->Text = Format("{0}", rung.RewardID);
    AdventPoint->Text = Format("{0:n0}", rung.AchievePoint);
    Reward1->Show(rung.RewardType1, rung.Value1, rung.Value1Icon);
    Reward2->Show(rung.RewardType2, rung.Value2, rung.Value2Icon);
    Fader->SetActive(Player().AccountData.AdventPoint >= rung.AchievePoint);
}

void AdventRewardPlace::Show(AdventRewardType type, const std::string& value, const std::string& icon) {
    const bool isHero = type == AdventRewardType::Hero, isItem = type == AdventRewardType::Item;
    const bool isAmount = !isHero && !isItem && type != AdventRewardType::None;
    RewardHeroIcon->Owner().SetActive(isHero);
    RewardItemIcon->Owner().SetActive(isItem);
    StarController->Owner().SetActive(isHero || isItem);
    RewardIcon->Owner().SetActive(isAmount);
    RewardLabel->Owner().SetActive(isAmount);
    if (isHero) {
        const HeroSpec& hero = Specs().HeroSpec->FindByName(value);
        StarController->Init(hero.Grade);
        RewardHeroIcon->Picture = LoadIcon(hero.FaceIconName);
    } else if (isItem) {
        const ItemGenBaseSpec* const item = Specs().ItemGenSpec->FindBaseSpec(std::stoi(value));
        if (!item)
            throw std::runtime_error("An advent's reward is an unknown item: " + value);
        StarController->Init(item->Rarity);
        RewardItemIcon->Picture = LoadIcon(item->IconName);
    } else if (isAmount) {
        RewardIcon->Name = icon;
        RewardLabel->Text = Format("{0:n0}", std::stoi(value));
    }
}

void AdventRewardListItemStarController::ShowUpTo(int last) const {
    int position = 0;
    for (const Ref<Sprite>& star : Owner().GetAllInChildren<Sprite>(Search::All))
        star->Owner().SetActive(position++ <= last);
}

} // namespace inn
