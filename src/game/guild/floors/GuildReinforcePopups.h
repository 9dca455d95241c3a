// The popups of one floor's work: sending heroes, how it goes, and how it has ended. Each takes the row of
// the level that the work began at.
#pragma once

#include "engine/ui/Button.h"
#include "guild/GuildHeroSelectionWindow.h"
#include "guild/floors/GuildFloors.h"

namespace inn {

class InventoryControllerGuildReinforceInfo;

// On an idle floor, confirming starts the work.
class UiWinPopUpGuildReinforceHeroSelection : public GuildHeroSelectionWindow {
public:
    static Ref<UiWinPopUpGuildReinforceHeroSelection> Create(const GuildReinforceSpec& spec,
                                                             const GuildFloorStatusInfo& info);

    Ref<GuildFloorStep> Step;
    Ref<Label> ProductionPowerLabel, RemainTimeLabel;

    void OnUpdate() override { ShowEstimate(); }

private:
    void ShowEstimate() override;
    void Send(const List<std::int64_t>& heroIds, std::function<void()> onAccepted) override;

    const GuildReinforceSpec* nextReinforceSpec = nullptr;
    GuildFloorStatusInfo guildFloorStatusInfo;
};

class UiWinPopUpGuildReinforceDetail : public UiWindow {
public:
    static Ref<UiWinPopUpGuildReinforceDetail> Create(const GuildReinforceSpec& spec,
                                                      const GuildFloorStatusInfo& info);

    Ref<GuildFloorStep> Step;
    Ref<ProgressBar> WorkingProgressBar;
    Ref<Label> WorkingProgressBarLabel, RemainedTimeLabel;
    Ref<InventoryControllerGuildReinforceInfo> Volunteers;
    Ref<Button> VolunteerButton;

    void Refresh() override;
    void OnUpdate() override;
    void OnClicked_VolunteerButton();
    void OnClicked_AccelerationButton(); // hidden: a floor cannot be hurried

private:
    void Init(const GuildFloorStatusInfo& info);

    const GuildReinforceSpec* curSpec = nullptr;
    GuildFloorStatusInfo guildFloorStatusInfo;
};

class UiWinPopUpGuildReinforceResult : public UiWindow {
public:
    static Ref<UiWinPopUpGuildReinforceResult> Create(const GuildReinforceCompleteInfo& info);

    Ref<Label> TargetFloorLabel;
    Ref<GuildFloorStep> Step;
    Ref<Object> MyReinforceArea;
    Ref<InventoryControllerGuildReinforceInfo> Volunteers;
};

} // namespace inn
