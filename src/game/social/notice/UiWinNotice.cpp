/*
 * Builds the notice window from the notices whose events are on and keeps track of the chosen one.
 * Create fills the list and hands the first notice to Select, which remembers it, has the rows
 * redraw their selection and switches between the plain picture and the rewards. Refresh sends the
 * remembered notice down the same path again. The check box mirrors a stored setting that holds
 * today's midnight in ticks, written when the window is confirmed with the box ticked.
 */
#include "social/notice/UiWinNotice.h"

#include "app/GlobalObjectHolder.h"
#include "app/account/LimitedEvents.h"
#include "app/account/PlayerData.h"
#include "app/assets/Textures.h"
#include "app/files/SettingHolder.h"
#include "data/SpecManagers.h"
#include "data/presentation/MenuSpecManagers.h"
#include "data/quests/EventSpecManagers.h"
#include "engine/core/Bindable.h"
#include "foundation/time/TimeManager.h"
#include "quests/tutorial/TutorialManager.h"
#include "social/notice/NoticeRows.h"

namespace inn {

BINDABLE(UiWinNotice, UiWindow, NoticeList, RewardList, PictureArea, RewardArea, Check, MainTexture,
         RewardTexture, PictureTitleLabel, CountTitleLabel, HeroMaxLevelCountLabel, OnCheckBoxClicked,
         OnConfirmClicked);

namespace {

constexpr int fewestRows = 3;

List<UiWinNoticeItem::Data> RunningNotices() {
    List<UiWinNoticeItem::Data> rows = Empty;
    for (const NoticeSpec* const notice : Specs().NoticeSpecManager->GetAllNoticeList())
        if (IsEventOn(notice->EventType))
            rows.Add({notice});
    return rows;
}

// Tests for equality, so a midnight stored on another day no longer matches and the mark lapses by
// itself.
bool IsSeenForToday() {
    return SceneObjects().SettingHolder->GetSettingValue(SettingTypes::NextNoticeTime) ==
           TimeManager::GetMidnightOfToday().Ticks();
}

} // namespace

bool UiWinNotice::HasNoticesToShow() { return !RunningNotices().IsEmpty(); }

void UiWinNotice::Create() {
    if (SceneObjects().TutorialManager->IsPlayingTutorial())
        return;
    const auto window = Push<UiWinNotice>("UI2/Window/Notice/WinNotice");
    window->Check->SetActive(IsSeenForToday());
    auto rows = RunningNotices();
    // One running notice gets two rows without a Spec beside it; with no notice, all three rows
    // are such fillers.
    while (rows.Count() < fewestRows)
        rows.Add({});
    window->NoticeList->SetData(rows, true);
    // The filling above guarantees that rows[0] exists. Its Spec is null when nothing is running,
    // and then nothing is selected.
    if (rows[0].Spec)
        window->Select(*rows[0].Spec);
    window->Show();
}

void UiWinNotice::Refresh() {
    if (selected)
        Select(*selected);
}

void UiWinNotice::Select(const NoticeSpec& notice) {
    // Such a notice leaves the earlier selection and its display untouched.
    if (notice.Type == NoticeType::Invalid)
        return;
    // Set before the rows are told, because IsSelected compares against this address. Only the
    // pointer is kept, so the spec has to outlive its selection.
    selected = &notice;
    for (const Ref<BaseListItem>& row : NoticeList->getItemList())
        As<UiWinNoticeItem>(*row)->ShowSelection();

    const bool hasRewards = notice.Type == NoticeType::Event;
    PictureArea->SetActive(!hasRewards);
    RewardArea->SetActive(hasRewards);
    PictureTitleLabel->Text = UiWinNoticeItem::TitleOf(notice);
    if (!notice.MainTextureName.IsEmpty())
        (hasRewards ? RewardTexture : MainTexture)->Picture = LoadTexture(notice.MainTextureName);
    if (hasRewards)
        ShowRewards(notice);
}

void UiWinNotice::ShowRewards(const NoticeSpec& notice) {
    const bool countsHeroes = notice.EventType == LimitedEventType::HeroMaxLevel;
    CountTitleLabel->Visible = countsHeroes;
    // Emptied for other events, so that no count stays behind from a notice chosen earlier.
    HeroMaxLevelCountLabel->Text = countsHeroes ? std::to_string(Player().AccountData.HeroMaxLevelCount) : "";
    List<UiWinNoticeEventItem::Data> rows = Empty;
    for (const EventRewardSpec* const reward :
         Specs().EventRewardSpecManager->GetEventRewardList(notice.EventType))
        rows.Add({reward});
    RewardList->SetData(rows, false);
}

// Ticking the box confirms at once, which stores the day and hides the window. Clearing it, or
// ticking it when today is already stored, leaves the window open.
void UiWinNotice::OnCheckBoxClicked() {
    Check->SetActive(!Check->IsActive());
    if (Check->IsActive() && !IsSeenForToday())
        OnConfirmClicked();
}

void UiWinNotice::OnConfirmClicked() {
    if (Check->IsActive())
        SceneObjects().SettingHolder->SetSettingValue(SettingTypes::NextNoticeTime,
                                                      TimeManager::GetMidnightOfToday().Ticks());
    Hide();
}

} // namespace inn
