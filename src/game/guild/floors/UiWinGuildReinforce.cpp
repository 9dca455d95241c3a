#include "guild/floors/UiWinGuildReinforce.h"

#include "app/GameInstance.h"
#include "app/account/PlayerData.h"
#include "data/SpecManagers.h"
#include "data/guild/GuildSpecManagers.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "foundation/text/Format.h"
#include "foundation/time/TimeManager.h"
#include "guild/GuildFailures.h"
#include "guild/floors/GuildReinforcePopups.h"
#include "net/NetworkAPI.h"
#include "ui/controls/ButtonSpriteProcedure.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "ui/lists/AdvenceListContent.h"
#include "ui/texts/BBCodeProcedure.h"

namespace inn {

BINDABLE(UiWinGuildReinforce, Component, GuildMemberLabel, FloorList);
BINDABLE(UiGuildReinforceListItem, BaseListItem, TitleLabel, Icon, StartGroup, WorkingGroup, CompletedGroup,
         CurrentEffectLabel, NextEffectLabel, CostLabel, StartButtonSprite, CompletedSprite,
         WorkingProgressBar, WorkingProgressBarLabel, RemainTimeLabel, SupportButtonLabel, EffectLabel,
         SupportButton, CompleteButton, OnClicked_MoreInfoButton, OnClicked_StartReinforceButton,
         OnClicked_DetailInfoButton, OnClicked_VolunteerButton, OnClicked_CompleteButton);
BINDABLE(UiWinPopUpGuildFloorInfo, UiWindow, LevelNameLabel, FloorLevelAndFunctionDescList);
BINDABLE(GuildFloorLevelAndDescriptionListItem, BaseListItem, LevelLabel, DescLabel, CurrentLevelIndicator);

namespace {

void ApplyResult(const GuildReinforceCompleteInfo& result) {
    for (const GuildReinforceDetailUserInfo& volunteer : result.ParticipatedUserInfos)
        if (volunteer.UserID == Player().AccountData.UserID)
            FloorWork.Release(GuildWork::Find(volunteer.Heroes));
    UiWinPopUpGuildReinforceResult::Create(result);
}

// 0 for a floor that the guild's record lacks.
int CurrentLevelOf(GuildFloorType type) {
    const GuildFloorStatusInfo* const floor = Player().GuildDataManager->Info()->FloorStatus.Find(type);
    return floor ? floor->Level : 0;
}

} // namespace

void UiWinGuildReinforce::Initialize(const GuildRecord& guild) {
    GuildMemberLabel->Text = GuildProcedure::MemberCountText(*guild);
    List<GuildFloorStatusInfo> floors = Empty;
    for (const GuildFloorType type : Specs().GuildReinforceSpecManager->AllFloorTypes())
        if (const auto* const floor = guild->FloorStatus.Find(type);
            floor && FindGuildFloorSpec(type, floor->Level))
            floors.Add(*floor);
    FloorList->SetData(floors, true);
    if (!guild->CompletedReinforceExists)
        return;
    const auto applyAll = [](const Map<GuildFloorType, GuildReinforceCompleteInfo>& results) {
        for (const auto& [type, result] : results)
            ApplyResult(result);
    };
    Game().Network().Guild.GetGuildReinforceCompletedInfo(applyAll, TellGuildFailure);
}

// --- A floor's row

bool UiGuildReinforceListItem::IsAuthorizedMemberType() {
    return Player().GuildDataManager->MyMemberType() >= GuildMemberType::ViceMaster;
}

void UiGuildReinforceListItem::Init(const GuildFloorStatusInfo& floor) {
    guildFloorStatusInfo = floor;
    curReinforceSpec = FindGuildFloorSpec(floor.FloorType, floor.Level);
    nextReinforceSpec = NextLevelOf(*curReinforceSpec);
    TitleLabel->Text = Format("Lv.{0} {1}", floor.Level, GuildFloorName(floor.FloorType));
    Icon->Name = curReinforceSpec->IconSpriteName;
    CurrentEffectLabel->Text = GuildFloorEffect(curReinforceSpec->ReinforceDescriptionID, *curReinforceSpec);
    CompletedGroup->SetActive(!nextReinforceSpec);
    StartGroup->SetActive(nextReinforceSpec && !floor.IsReinforcing);
    WorkingGroup->SetActive(nextReinforceSpec && floor.IsReinforcing);
    if (!nextReinforceSpec)
        EffectLabel->Text = BBCodeProcedure::SetBBCode(BBCodeType::Yellow, CurrentEffectLabel->Text);
    else if (floor.IsReinforcing)
        ShowWork();
    else
        ShowOffer();
}

void UiGuildReinforceListItem::ShowOffer() {
    NextEffectLabel->Text = GuildFloorEffect(curReinforceSpec->ReinforceDescriptionID, *nextReinforceSpec);
    CostLabel->Text =
        Format("{0:n0}", Specs().GuildReinforceSpecManager->GetReinforceCost(*curReinforceSpec));
    if (IsAuthorizedMemberType())
        ButtonSpriteProcedure::SetDivideButtonYellow(*StartButtonSprite);
    else
        ButtonSpriteProcedure::SetDivideButtonGray(*StartButtonSprite);
}

void UiGuildReinforceListItem::ShowWork() {
    UpdateSupportButtonLabel();
    OnUpdate();
}

void UiGuildReinforceListItem::UpdateSupportButtonLabel() {
    SupportButtonLabel->Text = guildFloorStatusInfo.MyReinforceInfo->Heroes.IsEmpty()
                                   ? ConstString.UI_GuildReinforceVolunteerButton
                                   : ConstString.UI_GuildReinforceEditVolunteerButton;
}

void UiGuildReinforceListItem::OnUpdate() {
    if (!nextReinforceSpec || !guildFloorStatusInfo.IsReinforcing)
        return;
    const ProductionInfo production = GetProductionInfo(guildFloorStatusInfo);
    // Once all helpers have left a floor that is done, its estimate may stay a hair below that.
    const bool isDone = guildFloorStatusInfo.ReinforceEndTime <= TimeManager::Now();
    SupportButton->SetActive(!isDone);
    CompleteButton->SetActive(isDone && IsAuthorizedMemberType());
    CompletedSprite->Alpha = isDone ? 1 : 0;
    WorkingProgressBar->Value = static_cast<float>(production.progressRatio);
    WorkingProgressBarLabel->Text = isDone ? "100%" : production.PercentText();
    RemainTimeLabel->Text = isDone ? "" : production.RemainedTimeText();
}

void UiGuildReinforceListItem::OnClicked_MoreInfoButton() {
    UiWinPopUpGuildFloorInfo::Create(curReinforceSpec->GuildFloorType);
}

void UiGuildReinforceListItem::OnClicked_StartReinforceButton() {
    const GuildInfo& guild = *Player().GuildDataManager->Info();
    if (!IsAuthorizedMemberType())
        UiWinSimpleNotification::CreateA1(ConstString.UI_GuildReinforce_NotGuildMaster);
    else if (guild.Level < nextReinforceSpec->Level)
        UiWinSimpleNotification::CreateA1(ConstString.UI_CannotGuildReinforce);
    else if (guild.GuildPoint < nextReinforceSpec->ReinforceGuildPointCost)
        UiWinSimpleNotification::CreateA1(ConstString.UI_NotEnoughGuildPoint);
    else
        OnClicked_VolunteerButton();
}

void UiGuildReinforceListItem::OnClicked_DetailInfoButton() {
    UiWinPopUpGuildReinforceDetail::Create(*curReinforceSpec, guildFloorStatusInfo);
}

void UiGuildReinforceListItem::OnClicked_VolunteerButton() {
    UiWinPopUpGuildReinforceHeroSelection::Create(*curReinforceSpec, guildFloorStatusInfo);
}

void UiGuildReinforceListItem::OnClicked_CompleteButton() {
    Game().Network().Guild.CompleteReinforceGuild(curReinforceSpec->GuildFloorType, &ApplyResult,
                                                  TellGuildFailure);
}

// --- A floor's levels

void UiWinPopUpGuildFloorInfo::Create(GuildFloorType type) {
    const auto window = Push<UiWinPopUpGuildFloorInfo>("UI2/Window/Guild/WinPopUpGuildFloorInfo");
    window->LevelNameLabel->Text = Format(ConstString.UI_FloorReinforce_FloorNameLevelFormat,
                                          GuildFloorName(type), CurrentLevelOf(type));
    window->FloorLevelAndFunctionDescList->SetData(
        List<const GuildReinforceSpec*>(Specs().GuildReinforceSpecManager->FindByFloorType(type)), true);
    window->Show();
}

void GuildFloorLevelAndDescriptionListItem::OnSetItemData(int, ListEntry entry) {
    constexpr std::string_view place = "{level}";
    const GuildReinforceSpec& level = *entry.As<const GuildReinforceSpec*>();
    CurrentLevelIndicator->SetActive(level.Level == CurrentLevelOf(level.GuildFloorType));
    std::string text = ConstString.UI_FloorLevelFormat;
    if (const auto found = text.find(place); found != text.npos)
        text.replace(found, place.size(), std::to_string(level.Level));
    LevelLabel->Text = text;
    DescLabel->Text = GuildFloorEffect(level.ReinforceDescriptionID, level);
}

} // namespace inn
