/*
 * Runs the widget over a dungeon floor by keeping one panel on at a time. ChangeViewTo stores the
 * type and switches the panels, while SetEnabled and SetMessage go to the panel that the stored
 * type picks. Initialize has to come first, as it gives the panels the overlay whose data and name
 * label some of them use. Clicks run through event fields that may be empty, and a separate
 * counter moves a label from one number to another over time.
 */
#include "dungeons/sections/LevelBaseUIForDungeon.h"

#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "engine/core/Time.h"
#include "foundation/log/LoggerYelt.h"
#include "heroes/parties/PartyDataManager.h"
#include "world/levels/LevelData.h"

#include <algorithm>
#include <cmath>

namespace inn {

BINDABLE(LevelBaseUIForDungeon, LevelBaseUI, Controllers, OnClicked_ExitStage, OnClicked_Retry,
         OnClicked_OpenEquipment, OnClicked_NextStage, OnClicked_PreviousStage);
BINDABLE(LvDgnController, Component, MessageLabel, Controls);
BINDABLE(LvDgnControllerNone, LvDgnController);
BINDABLE(LvDgnControllerNormalSection, LvDgnController);
BINDABLE(LvDgnControllerBossSection, LvDgnController, LevelNameLabel);
BINDABLE(LvDgnControllerClearedTEMP, LvDgnController);
BINDABLE(LvDgnControllerFailure, LvDgnController);
BINDABLE(LvDgnNumbersUpdator, Component, NumberValueLabel, prefix);
BINDABLE(LvDgnPlayerIcon, Component, FaceSprite, LevelLabel, FameProgressBar);

// --- The overlay

void LevelBaseUIForDungeon::Initialize(std::shared_ptr<LevelData> newLevelData) {
    LevelBaseUI::Initialize(std::move(newLevelData));
    for (const Ref<LvDgnController>& panel : Controllers)
        panel->InitializeFor(*this);
}

void LevelBaseUIForDungeon::OnStart() {
    BaseStart();
    ChangeViewTo(ControllerType::NormalSeciton);
    SetDefaultClickEvents();
}

void LevelBaseUIForDungeon::SetEnabled(bool isEnabled) {
    LevelBaseUI::SetEnabled(isEnabled);
    if (const Ref<LvDgnController> panel = ActiveController())
        panel->SwitchOn(isEnabled);
}

Ref<LvDgnController> LevelBaseUIForDungeon::GetController(ControllerType type) const {
    // Types above BossSection share its panel: MAX is 3 and becomes 2. A list too short for the
    // index gives null.
    const auto index = static_cast<std::size_t>(std::min(type, ControllerType::BossSection));
    return index < Controllers.size() ? Controllers[index] : nullptr;
}

Ref<LvDgnController> LevelBaseUIForDungeon::ChangeViewTo(ControllerType type) {
    CurrentType = type;
    // All go off before one goes on, because the normal section's Hide empties the overlay's name
    // label, which another panel's Show may fill.
    for (const Ref<LvDgnController>& panel : Controllers)
        panel->SwitchOn(false);
    const Ref<LvDgnController> chosen = ActiveController();
    if (chosen)
        chosen->SwitchOn(true);
    return chosen;
}

void LevelBaseUIForDungeon::SetMessage(std::string_view message) const {
    // Needs a panel for the current type, where SetEnabled and ChangeViewTo also manage without
    // one.
    ActiveController()->SetMessage(message);
}

void LevelBaseUIForDungeon::SetDefaultClickEvents() {
    OnClicked_ExitStageEvent = Bind(this, &LevelBaseUIForDungeon::DefaultOnClicked_ExitStage);
    OnClicked_OpenEquipmentEvent = {};
}

void LevelBaseUIForDungeon::Run(const ClickEvent& event) {
    // Calling an empty std::function throws, so a button without an event has to be passed over
    // here.
    if (event)
        event();
}

void LevelBaseUIForDungeon::DefaultOnClicked_ExitStage() {
    ChangeViewTo(ControllerType::None);
    HideLevelInformationUI();
    LoggerYelt::Error("[노말던전제거] 스테이지 탈출하라고 함. 일반던전은 사라졌다.");
}

void LevelBaseUIForDungeon::DungeonEnter(const PartyData& party) {
    party.UpdateDungeonTime();
    LoggerYelt::Error("[노말던전제거] ");
}

// --- Its panels

void LvDgnController::InitializeFor(LevelBaseUIForDungeon& owner) {
    // The overlay is set first, since SwitchOn calls Hide, and that may already write to it.
    overlay = owner;
    SwitchOn(false);
}

void LvDgnController::SwitchOn(bool on) {
    isOn = on;
    // Cleared before Show runs, so that a message set by Show, as the failure panel does, stays
    // up.
    SetMessage({});
    for (const Ref<Object>& control : Controls)
        control->SetActive(on);
    on ? Show() : Hide();
}

void LvDgnController::SetMessage(std::string_view message) const {
    if (!MessageLabel)
        return;
    MessageLabel->Owner().SetActive(!message.empty());
    MessageLabel->Text = message;
}

void LvDgnControllerBossSection::Show() {
    LevelNameLabel->Text = std::string(overlay->AttachedLevelData->Name);
}
void LvDgnControllerFailure::Show() { SetMessage(ConstString.PartyDead); }

// --- A number that counts

void LvDgnNumbersUpdator::StartUpdate(float updateDurationTime, int beforeNumber, int destinationNumber) {
    duration = updateDurationTime;
    before = beforeNumber;
    destination = destinationNumber;
    elapsedTime = 0;
    isUpdating = true;
}

void LvDgnNumbersUpdator::StopUpdate() {
    isUpdating = false;
    ShowNumber(destination);
}

void LvDgnNumbersUpdator::OnUpdate() {
    if (!isUpdating)
        return;
    // Skipped for a duration of 0, which would divide by zero; StopUpdate then shows the
    // destination in this same frame. From 100 to 200 over 2 seconds, 0.5 seconds give 125, and
    // the cast cuts off any fraction. The time is added afterwards, so the first frame shows the
    // starting number.
    if (duration > 0)
        ShowNumber(static_cast<int>(std::lerp(before, destination, elapsedTime / duration)));
    elapsedTime += Time().Delta();
    if (elapsedTime >= duration)
        StopUpdate();
}

} // namespace inn
