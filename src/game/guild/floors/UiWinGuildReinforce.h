// The guild window's page of floors. One is done once the end that the server last named has come; until then
// its bar and its time follow the estimate.
#pragma once

#include "engine/ui/ProgressBar.h"
#include "guild/GuildDataManager.h"
#include "guild/floors/GuildFloors.h"
#include "ui/lists/BaseListItem.h"
#include "ui/windows/UiWindow.h"

namespace inn {

class AdvenceListContent;

class UiWinGuildReinforce : public Component {
public:
    Ref<Label> GuildMemberLabel;
    Ref<AdvenceListContent> FloorList;

    // Also collects the works that others have completed.
    void Initialize(const GuildRecord& guild);
};

class UiGuildReinforceListItem : public BaseListItem {
public:
    Ref<Label> TitleLabel;
    Ref<Sprite> Icon;
    Ref<Object> StartGroup, WorkingGroup, CompletedGroup; // idle, at work, at its highest level
    Ref<Label> CurrentEffectLabel, NextEffectLabel, CostLabel;
    Ref<Sprite> StartButtonSprite, CompletedSprite;
    Ref<ProgressBar> WorkingProgressBar;
    Ref<Label> WorkingProgressBarLabel, RemainTimeLabel, SupportButtonLabel, EffectLabel;
    Ref<Object> SupportButton, CompleteButton;

    void Init(const GuildFloorStatusInfo& floor);
    void OnSetItemData(int, ListEntry entry) override { Init(entry.As<GuildFloorStatusInfo>()); }
    void OnUpdate() override;
    static bool IsAuthorizedMemberType();
    void UpdateSupportButtonLabel();

    void OnClicked_MoreInfoButton();
    void OnClicked_StartReinforceButton();
    void OnClicked_DetailInfoButton();
    void OnClicked_VolunteerButton();
    void OnClicked_CompleteButton();

private:
    void ShowOffer();
    void ShowWork();

    GuildFloorStatusInfo guildFloorStatusInfo;
    const GuildReinforceSpec* curReinforceSpec = nullptr;
    const GuildReinforceSpec* nextReinforceSpec = nullptr;
};

// What each level of a floor brings.
class UiWinPopUpGuildFloorInfo : public UiWindow {
public:
    static void Create(GuildFloorType type);

    Ref<Label> LevelNameLabel;
    Ref<AdvenceListContent> FloorLevelAndFunctionDescList;
};

class GuildFloorLevelAndDescriptionListItem : public BaseListItem {
public:
    Ref<Label> LevelLabel, DescLabel;
    Ref<Object> CurrentLevelIndicator;

    void OnSetItemData(int, ListEntry entry) override;
};

} // namespace inn
