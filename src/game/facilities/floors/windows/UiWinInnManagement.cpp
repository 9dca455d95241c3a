/*
 * Builds the owner's room window and keeps its three tabs filled. Create wires the tab buttons and
 * then selects the first tab; OnTabSelected loads a tab's data each time it is chosen, so a floor
 * list gets its rows on the first visit. Refresh redraws what is already there: the title, the
 * innkeeper's tab and the rows of both floor lists. Both lists are fed the same floor types and
 * differ in the row class that shows them. A new mascot is written to the account after the server
 * has answered, and the tab is redrawn from there.
 */
#include "facilities/floors/windows/UiWinInnManagement.h"

#include "app/GameInstance.h"
#include "app/GlobalObjectHolder.h"
#include "app/account/Deeds.h"
#include "app/account/PlayerData.h"
#include "app/assets/Textures.h"
#include "app/login/windows/UiWinPopupChangeUserName.h"
#include "data/SpecManagers.h"
#include "data/rooms/RoomSpecManagers.h"
#include "data/skills/SkillSpecs.h"
#include "data/texts/LangSpecManager.h"
#include "data/world/PlayerLevelSpecManagers.h"
#include "engine/core/Bindable.h"
#include "facilities/floors/windows/FloorRows.h"
#include "foundation/text/Format.h"
#include "heroes/HeroData.h"
#include "heroes/mascot/UIWinPopupAccountMascotSelection.h"
#include "net/NetworkAPI.h"
#include "quests/main/MainQuestNotifyIcons.h"
#include "social/ranking/RankDisplay.h"
#include "ui/controls/LayerTabController.h"
#include "ui/dialogs/UiWinMoreInfo.h"
#include "ui/lists/AdvenceListContent.h"
#include "ui/menu/MainMenu.h"
#include "ui/windows/RoomWindows.h"
#include "world/levels/LevelDataManager.h"
#include "world/levels/LevelTypeProcedure.h"

namespace inn {

BINDABLE(UserSkillInfoListItem, BaseListItem, EnabledGroup, DisabledGroup, SkillIcon, SkillNameLabel,
         SkillDescLabel);
BINDABLE(UiWinInnManagementUserInfoTab, Component, Mascot, UserLevel, UserName, Exp, ExpProgressBar,
         UserSkillInfoList, OnChangeUserNameButtonClicked, OnClickChangeIconButton);
BINDABLE(UiWinInnManagement, UiWindow, TitleLabel, TabController, UserInfoTab, FloorFunctionContentList,
         ReinforceContentList, OnMoreInfoButtonClicked);

namespace {

// The owner's room must already be among the player's levels, since the result of the search is
// dereferenced as it is.
const LevelData& OwnerRoom() { return *Player().LevelManager->FindLevel(LevelType::InnOwnerRoom); }

// The row of class 1 stands for its floor, so a floor with rows for classes 1, 2 and 3 is listed
// once. The order is that of GetSortedAll.
List<LevelType> FloorsInOrder() {
    List<LevelType> floors = Empty;
    for (const InnManagementSpec* const row : Specs().InnManagementSpecManager->GetSortedAll())
        if (row->Class == 1 && LevelTypeProcedure::IsInnLevelType(row->FloorLevelType))
            floors.Add(row->FloorLevelType);
    return floors;
}

// Row has to be the class the list really holds, because each item is cast to it to reach its own
// Refresh.
template <class Row> void RefreshRows(const AdvenceListContent& list) {
    for (const Ref<BaseListItem>& row : list.getItemList())
        As<Row>(*row)->Refresh();
}

void ChangeMascot(const HeroSpec& kind, std::function<void()> whenChanged) {
    const AccountMascotInfo mascot{.SetID = kind.SetID, .Grade = kind.Grade};
    Game().Network().Account.SetAccountMascot(mascot, [mascot, whenChanged] {
        Record<AccountMascotInfo>& stored = Player().AccountData.AccountMascot;
        // Compared before the new mascot is stored, or the two would be equal and no change would
        // be told. With SetID 5 and grade 2 stored, choosing the same again tells nothing, but
        // whenChanged still runs.
        if (!stored || stored->SetID != mascot.SetID || stored->Grade != mascot.Grade)
            Deeds::Tell(PubRareRequestMissionType::ChangeMascot);
        stored = mascot;
        whenChanged();
    });
}

} // namespace

// --- The window

Ref<UiWinInnManagement> UiWinInnManagement::Create() {
    const auto window = Push<UiWinInnManagement>("UI2/Window/InnManagement/WinInnManagement");
    window->TitleLabel->Text = FloorTitle(OwnerRoom());
    // The count has to match TabList, whose values serve as tab indexes: UserInfo is 0, InnInfo 1
    // and Reinforce 2.
    window->TabController->Initialize(3, UserInfo);
    window->TabController->SetTabButtonClickHandler(
        [window](LayerTab& tab) { window->OnTabSelected(tab.TabIndex); });
    window->SetNotiIcon();
    // The click handler was set after Initialize, so the first tab's contents are loaded by hand.
    window->OnTabSelected(UserInfo);
    window->Show();
    return window;
}

// Two quest goals can mark a tab: raising InnOwnerRoom marks Reinforce, changing the mascot marks
// UserInfo. They are checked once, as the window is created; Refresh does not ask again.
void UiWinInnManagement::SetNotiIcon() {
    using enum PubRareRequestMissionType;
    const auto isWanted = [](PubRareRequestMissionType goal, std::string_view target) {
        return MainQuestNotifyIconChecker::NeedMainQuestNotification(PubRareRequestPlayType::InnSuccess, goal,
                                                                     target);
    };
    badges.FollowFinishedWork(*TabController, MenuItemType::Library, {Reinforce});
    if (isWanted(FloorReinforce, "InnOwnerRoom"))
        TabController->Tab(Reinforce).SetMainQuestNoti();
    if (isWanted(PubRareRequestMissionType::ChangeMascot, "None"))
        TabController->Tab(UserInfo).SetMainQuestNoti();
    // A cleared main quest takes the mark from both tabs, whichever of them it was for.
    badges.Hear(&MainMenu::OnMainQuestCleared, Bind(this, [this] {
        for (const int tab : {UserInfo, Reinforce})
            TabController->Tab(tab).ClearMainQuestNoti();
    }));
}

// Any index other than UserInfo and InnInfo counts as Reinforce. The lists get floor types and not
// levels, so their rows can be refreshed later without new data.
void UiWinInnManagement::OnTabSelected(int tab) {
    if (tab == UserInfo)
        UserInfoTab->Init();
    else
        (tab == InnInfo ? FloorFunctionContentList : ReinforceContentList)->SetData(FloorsInOrder(), true);
}

void UiWinInnManagement::Refresh() {
    TitleLabel->Text = FloorTitle(OwnerRoom());
    UserInfoTab->Refresh();
    RefreshRows<FloorFunctionListItem>(*FloorFunctionContentList);
    RefreshRows<FloorReinforceListItem>(*ReinforceContentList);
}

void UiWinInnManagement::OnMoreInfoButtonClicked() { UiWinMoreInfo::Create(OwnerRoom()); }

// --- The innkeeper

void UiWinInnManagementUserInfoTab::Init() {
    constexpr int skillsToCome = 2;
    List<const SkillSpec*> skills = Empty;
    for (const SkillSpec* const skill : Game().User->HeroSkill.ActiveSkills())
        skills.Add(skill);
    // The added slots are null pointers, which the item shows as places still to come. Three
    // active skills give five rows, the last two with DisabledGroup on.
    skills.Edit().resize(skills.Count() + skillsToCome);
    UserSkillInfoList->SetData(skills, true);
    Refresh();
}

void UiWinInnManagementUserInfoTab::Refresh() {
    const AccountData& account = Player().AccountData;
    ShowMascot(*Mascot, account.AccountMascot);
    UserName->Text = account.UserName();
    UserLevel->Text = Format("Lv.{0}", account.AccountLevel);
    // The next level's row holds the experience needed to reach it. With 30 of 120 the bar stands
    // at 0.25; at the top level there is no next row, so the bar is full and the text is MAX.
    const PlayerLevelSpec* const next = Specs().PlayerLevelSpec->Find(account.AccountLevel + 1);
    ExpProgressBar->Value = next ? static_cast<float>(account.AccountExp) / static_cast<float>(next->Exp) : 1;
    Exp->Text = next ? Format("{0:n0}/{1:n0}", account.AccountExp, next->Exp) : "MAX";
}

void UiWinInnManagementUserInfoTab::OnChangeUserNameButtonClicked() { UiWinPopupChangeUserName::Create(); }

void UiWinInnManagementUserInfoTab::OnClickChangeIconButton() {
    UIWinPopupAccountMascotSelection::Create(
        [refresh = Bind(this, &UiWinInnManagementUserInfoTab::Refresh)](const HeroData& hero) {
            // The tab is refreshed from the server's answer, so the old mascot stays in view until
            // the new one is stored.
            ChangeMascot(*hero.HeroSpec, refresh);
        });
}

void UserSkillInfoListItem::OnSetItemData(int, ListEntry data) {
    const SkillSpec* const skill = data.As<const SkillSpec*>();
    // Both groups are switched on every call, so an item that showed a skill before can be given
    // null, and the other way round.
    EnabledGroup->SetActive(skill != nullptr);
    DisabledGroup->SetActive(!skill);
    if (!skill)
        return;
    const int level = Player().AccountData.AccountLevel;
    SkillIcon->Picture = LoadIcon(skill->UiIconName);
    SkillNameLabel->Text =
        Format("Lv.{0} {1}", level, Specs().SkillNameLangSpec->FindByName(skill->UiNameId));
    // The text from the language table is itself the format, with the account's level as its
    // argument.
    SkillDescLabel->Text = Format(Specs().SkillDescLangSpec->FindByName(skill->UiDescriptionId), level);
}

} // namespace inn
