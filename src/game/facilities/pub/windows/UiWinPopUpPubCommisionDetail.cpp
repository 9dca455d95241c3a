/*
 * Opens the detail window for a commission or a main quest from one kind of spec. Create asks
 * QuestGoals whether the spec is a main quest, and that answer picks the template, the headings
 * and whether ShowStory runs. ShowCondition and ShowRewards then fill the parts both templates
 * have, before the window is shown.
 */
#include "facilities/pub/windows/UiWinPopUpPubCommisionDetail.h"

#include "app/GameInstance.h"
#include "app/assets/Textures.h"
#include "data/SpecManagers.h"
#include "data/items/ItemGenSpecManager.h"
#include "data/quests/QuestGoals.h"
#include "data/texts/ConstString.h"
#include "data/texts/LangSpecManager.h"
#include "engine/core/Bindable.h"
#include "facilities/pub/RequestConditionStringMaker.h"
#include "facilities/pub/windows/PubResultWindows.h"
#include "items/payment/UiRequiredMaterialsHolder.h"
#include "ui/icons/StandardIconHolders.h"

namespace inn {

BINDABLE(UiWinPopUpPubCommisionDetail, UiWindow, CommissionName, ClientNameLabel, DescriptionLabel, Materials,
         ConditionLabel, Rewards, NoItemLabel, ExpValue, GoldValue, NPCIcon, GemValue, MileageValue);

Ref<UiWinPopUpPubCommisionDetail> UiWinPopUpPubCommisionDetail::Create(const PubRequestSpec& spec) {
    // Null for an ordinary commission; the later choices in this method rest on this pointer.
    const MainQuestSpec* const quest = QuestGoals::AsMainQuest(spec);
    const auto window = Push<UiWinPopUpPubCommisionDetail>(
        quest ? "UI2/Window/Pub/WinPopUpPubMainQuestDetail" : "UI2/Window/Pub/WinPopUpPubSubQuestDetail");
    const std::string title = Specs().PubRequestTitleLang->FindByName(spec.UiNameID);
    // A main quest is headed by its number, and its title moves to the bracketed line below. A
    // commission has its title on top and the client in brackets.
    window->CommissionName->Text = quest ? Format(ConstString.UI_MainStoryNameFormat, spec.Id) : title;
    window->ClientNameLabel->Text = Format(
        "[{0}]", quest ? title : Specs().PubRequestClientLang->FindByName(spec.RequestClientDescriptID));
    window->DescriptionLabel->Text = Specs().PubRequestDescLang->FindByName(spec.RequestDescriptionID);
    // The picture, gem and mileage fields exist only in the main quest's template, so ShowStory
    // must not run for a commission.
    if (quest)
        window->ShowStory(*quest);
    window->ShowCondition(spec);
    window->ShowRewards(spec);
    window->Show();
    return window;
}

void UiWinPopUpPubCommisionDetail::ShowStory(const MainQuestSpec& quest) {
    NPCIcon->Picture = LoadIcon(quest.RequestClientIcon);
    ShowAmount(*GemValue, quest.DefaultRewardGem);
    ShowAmount(*MileageValue, quest.DefaultRewardHonorPoint);
}

void UiWinPopUpPubCommisionDetail::ShowCondition(const PubRequestSpec& spec) {
    // Just one of the two is visible: a collecting request lists its materials, any other states
    // its goal as text. Both are switched each time, so neither depends on the template's initial
    // state.
    const bool asksForItems = spec.RequestType == PubRequestType::Collecting;
    Materials->Owner().SetActive(asksForItems);
    ConditionLabel->Owner().SetActive(!asksForItems);
    if (asksForItems)
        Materials->UpdateFrom(spec);
    else
        ConditionLabel->Text = RequestConditionStringMaker::GetClearCondition(spec, false);
}

void UiWinPopUpPubCommisionDetail::ShowRewards(const PubRequestSpec& spec) {
    ShowAmount(*GoldValue, spec.DefaultRewardGold);
    ShowAmount(*ExpValue, spec.PlayerExp);
    std::size_t filled = 0;
    for (std::size_t column = 0; column < spec.DropItemIDs.size(); ++column)
        if (const ItemGenBaseSpec* const item = Specs().ItemGenSpec->FindBaseSpec(spec.DropItemIDs[column]))
            Rewards->Icons().at(filled++)->UpdateFrom(item, spec.DropItemCounts[column], false);
    Rewards->ShowFirst(filled);
    Rewards->Owner().SetActive(filled > 0);
    NoItemLabel->Owner().SetActive(filled == 0);
}

} // namespace inn
