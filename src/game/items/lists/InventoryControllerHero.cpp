#include "items/lists/InventoryControllerHero.h"

#include "app/account/PlayerData.h"
#include "engine/core/Bindable.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "heroes/icons/HeroStandardIconControl.h"
#include "items/sorting/SortingTypeExtentions.h"
#include "ui/icons/StandardIconHandler.h"

#include <algorithm>
#include <set>

namespace inn {

BINDABLE(InventoryControllerHero, Component, ListContents, InvenSize, InvenSizeMax, EmptyLabel, ShowsNames,
         OnClickedExtendInventorySize);

static void KeepFirstOfEachFace(HeroDataList& heroes) {
    std::set<std::string_view> faces;
    HeroDataList kept;
    for (const auto& hero : heroes)
        if (faces.insert(hero->HeroSpec->FaceIconName).second)
            kept.push_back(hero);
    heroes = std::move(kept);
}

void InventoryControllerHero::CreateListContents(ChosenHeroes alreadyCheckedHeroList, bool isInventory,
                                                 bool) {
    CreateListContents(Player().HeroManager->AllHiredHeroes, std::move(alreadyCheckedHeroList), isInventory,
                       false, true);
}

void InventoryControllerHero::CreateListContents(HeroDataSpan heroes, ChosenHeroes alreadyCheckedHeroList,
                                                 bool isInventory, bool, bool resetScroll) {
    IsInventory = isInventory;
    CheckedHeroList = std::move(alreadyCheckedHeroList);
    const int capacity = Player().AccountData.HeroInventorySize;
    SetInvenSizeText(capacity, static_cast<int>(heroes.size()));
    HeroDataList listed(heroes.begin(), heroes.end());
    ApplyFilters(listed);
    SortHeroList(listed, currentSortingType, sortActionTypeFirst, useLockedLabel);
    if (honorArenaSeasonGrade != HeroGrade::Invalid)
        std::ranges::stable_partition(
            listed, [this](const auto& hero) { return hero->HeroSpec->Grade == honorArenaSeasonGrade; });
    if (showForMascot)
        KeepFirstOfEachFace(listed);
    ShowEntries(listed, capacity, resetScroll);

    for (const auto& chosen : CheckedHeroList)
        for (const HeroContext& context : IconDataList)
            if (chosen && chosen->InstanceID == context->TargetData->InstanceID)
                context->SetChosen(true);
}

void InventoryControllerHero::InvokeClickedHandlerForTutorial(InventoryIconHero& icon, bool isLongPress) {
    if (const HeroContext context = icon.CurrentIconContext)
        Clicked(context, isLongPress);
}

void InventoryControllerHero::SetCurrentSortingType(HeroSortingType type) {
    currentSortingType = type;
    OnHeroSortingTypeChanged(type);
}

ParamType InventoryControllerHero::GetParamTypeFromSortingType(HeroSortingType sortingType) {
    return SortingTypeExtentions::ShownStatOf(sortingType);
}

void InventoryControllerHero::ShowSortTargetPoint(ParamType paramType) {
    sortType = paramType;
    if (const auto key = SortingTypeExtentions::HeroKeyShowing(paramType); key != HeroSortingType::Invalid)
        currentSortingType = key;
}

void InventoryControllerHero::SetUpIcon(Icon& icon) {
    HeroStateLabelControl& state = *icon.IconHandler->HeroStateLabelControl;
    state.SetLimitedGradeStatusOfHonorArena(honorArenaSeasonGrade);
    if (useLockedLabel)
        state.SetUsingLockedLabel();
    if (autoStatusLabel)
        state.SetUpdatingStateLabelForHero();
    if (autoBlindIconByActionTypeStatus)
        state.SetUpdatingBlindByHeroState();
    if (showForMascot)
        icon.IconHandler->HeroIconControl->ShowForMascot();
    icon.IconHandler->HeroIconControl->SetSortType(sortType);
    if (ShowsNames)
        icon.IconHandler->HeroIconControl->ShowNames();
}

std::string_view HeroInventoryControllerCommonProcedure::HeroNumber(const HeroData& hero) {
    const std::string_view name = hero.HeroSpec->UniqueName;
    return name.substr(0, name.find('_'));
}

void HeroInventoryControllerCommonProcedure::UpdateSameHeroStatus(HeroDataSpan partyHeroes,
                                                                  InventoryControllerHero& controller,
                                                                  int maxCount) {
    std::multiset<std::string_view> members;
    for (const auto& hero : partyHeroes)
        if (hero)
            members.insert(HeroNumber(*hero));
    const bool hasRoom = std::ssize(members) < maxCount;
    for (const HeroContext& context : controller.IconDataList)
        context->IsButtonColorActive = hasRoom && !members.contains(HeroNumber(*context->TargetData));
}

void HeroInventoryControllerCommonProcedure::UpdateSameHeroStatus(ChosenHeroes& partyHeroes,
                                                                  InventoryControllerHero& controller,
                                                                  int maxCount) {
    if (partyHeroes.IsMissing())
        return;
    std::erase(partyHeroes.Edit(), nullptr);
    UpdateSameHeroStatus(HeroDataSpan(partyHeroes.Edit()), controller, maxCount);
}

} // namespace inn
