/*
 * Builds the album of hero kinds and keeps its rows and its title in step with the filter. Init
 * collects and sorts the full list, marks what the account has collected, and gives the filter
 * controller a callback to CreateHeroCollectionList. That method filters a copy, counts it for the
 * title and cuts it into rows. The honor variant replaces only the choice of heroes and the
 * title's format, through two virtual methods.
 */
#include "heroes/screens/collection/UiWinHeroCollection.h"

#include "app/account/PlayerData.h"
#include "data/SpecManagers.h"
#include "data/constants/VornhollowConstants.h"
#include "data/heroes/HeroSpecManager.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "foundation/text/Unicode.h"
#include "heroes/icons/HeroSpriteNames.h"
#include "heroes/screens/HeroTexts.h"
#include "items/windows/SortFilterControls.h"
#include "ui/dialogs/UiWinMoreInfo.h"
#include "ui/lists/AdvenceListContent.h"

namespace inn {

BINDABLE(UiHeroCollectionRow, HeroKindRow);
BINDABLE(UiWinHeroCollectionNormal, Component, DivideBarTitle, FilterController, HeroCollectionList);
BINDABLE(UiWinHeroCollectionHonor, UiWinHeroCollectionNormal);
BINDABLE(UiWinHeroCollection, UiWindow, HeroMaxLevelRewardMsg, NormalTab, OnMoreInfoButtonClicked);

namespace {

using Filter = HeroFilteringType;

// Ties a hero class to its filter. The table's order is also the sort order, because ComesFirst
// compares pointers into it.
struct AlbumClass {
    ClassType Class;
    HeroFilteringType Filter;
};
// In the album's order.
constexpr AlbumClass albumClasses[]{{ClassType::Tanker, Filter::Tanker},
                                    {ClassType::Dealer, Filter::Dealer},
                                    {ClassType::Archer, Filter::Archer},
                                    {ClassType::Magician, Filter::Magician},
                                    {ClassType::Supporter, Filter::Supporter}};
// The place in this table is the grade's number: grade 0 goes with Grade1 and grade 4 with Grade5.
// IsSelected indexes it that way, so the order must not change.
constexpr Filter gradeFilters[]{Filter::Grade1, Filter::Grade2, Filter::Grade3, Filter::Grade4,
                                Filter::Grade5};

const AlbumClass* ClassOfHero(const HeroSpec& spec) {
    const auto* const found = std::ranges::find(albumClasses, spec.HeroClassType, &AlbumClass::Class);
    // A listed hero whose class has no row in the table ends in this exception, from the sort or
    // from the filter.
    if (found == std::end(albumClasses))
        throw std::invalid_argument(Format("{0} is of no class that the album has", spec.UniqueName));
    return found;
}

// Without a title in brackets before it.
std::string NameToSortBy(const HeroSpec& spec) {
    const std::string name = HeroTexts::Name(spec);
    // The search takes the last closing bracket, so [A][B]Name sorts as Name. If there is no
    // closing bracket, npos + 1 wraps to 0 and the whole name is used.
    return name.starts_with('[') ? name.substr(name.rfind(']') + 1) : name;
}

bool ComesFirst(const CollectionData& a, const CollectionData& b) {
    const auto key = [](const HeroSpec& spec) {
        // The grade is negated to put high grades first: grade 4 becomes -4 and sorts before -3.
        // Class, set and evolution level then follow in ascending order.
        return std::tuple(-static_cast<int>(spec.Grade), ClassOfHero(spec), spec.SetID, spec.EvolutionLevel);
    };
    // Names are compared only when the whole key is equal.
    if (const auto order = key(*a.HeroSpec) <=> key(*b.HeroSpec); order != 0)
        return order < 0;
    return CompareTexts(NameToSortBy(*a.HeroSpec), NameToSortBy(*b.HeroSpec)) < 0;
}

bool IsSelected(const HeroSpec& spec, const List<Filter>& selection) {
    const auto grade = static_cast<std::size_t>(spec.Grade);
    // A hero needs both its class and its grade in the selection. The range check must stand
    // before the table access; a negative grade becomes a huge unsigned number and fails it as
    // well.
    return selection.Contains(ClassOfHero(spec)->Filter) && grade < std::size(gradeFilters) &&
           selection.Contains(gradeFilters[grade]);
}

} // namespace

// --- The list

bool UiWinHeroCollectionNormal::Lists(const HeroSpec& spec) const { return spec.EvolutionLevel == 0; }
bool UiWinHeroCollectionHonor::Lists(const HeroSpec& spec) const {
    return HonorHeroDataProcedure::IsHonorHero(spec);
}

const Text& UiWinHeroCollectionNormal::CountFormat() const {
    return ConstString.UI_HeroCollection_NormalTabSubTitle;
}
const Text& UiWinHeroCollectionHonor::CountFormat() const {
    return ConstString.UI_HeroCollection_HonorTabSubTitle;
}

void UiWinHeroCollectionNormal::Init() {
    // Without this a second Init would list each hero twice.
    CollectionDataList.clear();
    for (const HeroSpec* const spec : Specs().HeroSpec->CollectableHeroSpecs())
        if (Lists(*spec))
            CollectionDataList.push_back(
                {spec, Player().AccountData.CollectedHeroSet.Contains(spec->UniqueName)});
    std::ranges::stable_sort(CollectionDataList, ComesFirst);

    // Classes and grades both have to go in, since IsSelected wants a match in each group; classes
    // alone would list nothing.
    List<Filter> everything = Empty;
    for (const AlbumClass& each : albumClasses)
        everything.Add(each.Filter);
    for (const Filter grade : gradeFilters)
        everything.Add(grade);
    FilterController->Init(everything, Bind(this, &UiWinHeroCollectionNormal::CreateHeroCollectionList));
    // Must follow the controller's Init, because the list is filtered by the controller's current
    // types.
    CreateHeroCollectionList();
}

void UiWinHeroCollectionNormal::CreateHeroCollectionList() {
    // Filtering a copy leaves the full sorted list intact for the next change of the filter.
    std::vector<CollectionData> kept = CollectionDataList;
    std::erase_if(kept, [this](const CollectionData& entry) {
        return !IsSelected(*entry.HeroSpec, FilterController->CurrentHeroFilteringTypes);
    });
    // Both numbers cover only what passed the filter: 40 kept heroes with 25 collected give 25 and
    // 40.
    DivideBarTitle->Text =
        Format(CountFormat(), std::ranges::count_if(kept, &CollectionData::IsCollected), kept.size());
    HeroCollectionList->SetData(HeroKindRow::CutIntoRows(kept), true);
}

// --- The window

Ref<UiWinHeroCollection> UiWinHeroCollection::Create() {
    const auto window = Push<UiWinHeroCollection>("UI2/Window/HeroCollection/WinHeroCollection");
    window->Init();
    window->Show();
    return window;
}

void UiWinHeroCollection::Init() {
    HeroMaxLevelRewardMsg->Text = Format(ConstString.UI_HeroMaxLevelRewardMsgFormat,
                                         VornhollowConstants.HeroFirstMaxLevelGemRewardCount,
                                         VornhollowConstants.HeroRepeatedMaxLevelGemRewardCount);
    NormalTab->Init();
}

void UiWinHeroCollection::OnMoreInfoButtonClicked() {
    UiWinMoreInfo::Create(ConstString.UI_HeroCollectionWindowTitle, "Basic_HeroGuide");
}

} // namespace inn
