// The widget over a dungeon floor below the inn, with one panel for each kind of section. No run takes place
// on such floors any more: its buttons only do what somebody has given them to do.
#pragma once

#include "engine/ui/Button.h"
#include "engine/ui/ProgressBar.h"
#include "engine/ui/Sprite.h"
#include "world/levels/ui/LevelBaseUI.h"

#include <functional>

namespace inn {

class LvDgnController;
class PartyData;

class LevelBaseUIForDungeon : public LevelBaseUI {
public:
    enum class ControllerType { None, NormalSeciton, BossSection, MAX };
    using ClickEvent = std::function<void()>;

    std::vector<Ref<LvDgnController>> Controllers; // by type; the third also stands for all above it
    ControllerType CurrentType = ControllerType::NormalSeciton;
    ClickEvent OnClicked_ExitStageEvent, OnClicked_RetryEvent, OnClicked_OpenEquipmentEvent;
    ClickEvent OnClicked_NextStageEvent, OnClicked_PreviousStageEvent;

    void Initialize(std::shared_ptr<LevelData> newLevelData) override;
    void SetEnabled(bool isEnabled) override;
    std::string GetLevelNameForUI() const override { return {}; }

    Ref<LvDgnController> ChangeViewTo(ControllerType type); // the panel that is on now
    Ref<LvDgnController> GetController(ControllerType type) const;
    Ref<LvDgnController> ActiveController() const { return GetController(CurrentType); }
    void SetMessage(std::string_view message) const;

    void SetDefaultClickEvents();
    void OnClicked_ExitStage() { Run(OnClicked_ExitStageEvent); }
    void OnClicked_Retry() { Run(OnClicked_RetryEvent); }
    static void DungeonEnter(const PartyData& party);

    void OnStart() override;

    // --- Not used by the game yet
    void OnClicked_OpenEquipment() { Run(OnClicked_OpenEquipmentEvent); }
    void OnClicked_NextStage() { Run(OnClicked_NextStageEvent); }
    void OnClicked_PreviousStage() { Run(OnClicked_PreviousStageEvent); }

private:
    static void Run(const ClickEvent& event);
    void DefaultOnClicked_ExitStage();
};

// One panel. As it stands it shows nothing but its message.
class LvDgnController : public Component {
public:
    OptionalRef<Label> MessageLabel;
    std::vector<Ref<Object>> Controls; // active while it is on

    void InitializeFor(LevelBaseUIForDungeon& overlay);
    bool IsOn() const { return isOn; }
    void SwitchOn(bool on);
    void SetMessage(std::string_view message) const; // an empty one hides the label

protected:
    virtual void Show() {}
    virtual void Hide() {}

    Ref<LevelBaseUIForDungeon> overlay;

private:
    bool isOn = false;
};

class LvDgnControllerNone : public LvDgnController {};

class LvDgnControllerNormalSection : public LvDgnController {
    void Show() override { overlay->LevelNameLabel->Text = overlay->GetLevelNameForUI(); }
    void Hide() override { overlay->LevelNameLabel->Text = ""; }
};

class LvDgnControllerBossSection : public LvDgnController {
public:
    Ref<Label> LevelNameLabel;

private:
    void Show() override;
};

class LvDgnControllerClearedTEMP : public LvDgnController {
    void Show() override { overlay->LevelNameLabel->Text = overlay->GetLevelNameForUI(); }
};

class LvDgnControllerFailure : public LvDgnController {
    void Show() override;
};

// --- Not used by the game yet

// Counts a label from one number to another.
class LvDgnNumbersUpdator : public Component {
public:
    Ref<Label> NumberValueLabel;
    std::string prefix;

    void StartUpdate(float updateDurationTime, int beforeNumber, int destinationNumber);
    void StopUpdate(); // on the destination

    void OnUpdate() override;

private:
    void ShowNumber(int number) const { NumberValueLabel->Text = prefix + std::to_string(number); }

    float duration = 1, elapsedTime = 0;
    int before = 0, destination = 0;
    bool isUpdating = false;
};

class LvDgnPlayerIcon : public Component {
public:
    Ref<Sprite> FaceSprite;
    Ref<Label> LevelLabel;
    Ref<ProgressBar> FameProgressBar;
};

} // namespace inn
