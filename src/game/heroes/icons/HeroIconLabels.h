// What a list writes over a hero's icon: why the hero can't be picked, or how good it is at what the list is
// sorted by. The list turns their options on once for each icon; the heroes then come and go.
#pragma once

#include "ui/icons/StandardIconPart.h"
#include "wire/types/Heroes.h"

#include <memory>
#include <optional>

namespace inn {

class HeroData;
class HeroSortTargetPointLabelControl;

class HeroStateLabelControl : public StandardIconPart {
public:
    Ref<Object> StateGroup;
    Ref<Label> StateLabel; // empty while no state is shown
    Ref<HeroSortTargetPointLabelControl> SortTarget;

    void InitHero(std::shared_ptr<HeroData> shown, bool isColorActive);
    void ClearHero();
    void UpdateActionType();
    void ClearStateLabel();
    bool HasAbnormalState() const { return hasAbnormalState; }

    // --- Options
    void SetUpdatingStateLabelForHero(); // follows what the hero is busy with
    void SetUpdatingBlindByHeroState();  // and greys the icon while it shows a state
    void SetUsingLockedLabel() { isUsingLockedLabel = true; }
    HeroGrade limitedGrade = HeroGrade::Invalid; // the only one that the honor arena admits
    void SetLimitedGradeStatusOfHonorArena(HeroGrade grade) { limitedGrade = grade; }

    // --- States that a window knows of. None replaces one that is shown, and each clears only its own.
    void SetInPartyLabel();
    void ClearInPartyLabel();
    void SetInBattleLabel();
    void SetCannotTagHeroLabel();

    void OnDestroy() override { ClearHero(); }

    // --- Not used by the game yet
    void ClearInBattleLabel();
    void SetRestInPeaceLabel();
    void ClearRestInPeaceLabel();
    void ClearCannotTagHeroLabel();

private:
    void FollowHero();
    std::optional<std::string> StateOfHero() const; // none for a hero that can be picked
    void SetLabel(const std::string& text, bool isAbnormal);
    void ClearLabel(const std::string& text, bool isAbnormal);

    std::shared_ptr<HeroData> hero;
    Event<>::Token activityToken = 0, interruptToken = 0;
    bool activeColorState = true;
    bool hasAbnormalState = false;
    bool isUpdatingStateLabelForHero = false;
    bool isUpdatingBlindByHeroState = false;
    bool isUsingLockedLabel = false;
};

// Takes the place of the state, unless that has greyed the icon.
class HeroSortTargetPointLabelControl : public StandardIconPart {
public:
    Ref<Object> SortTargetGroup;
    Ref<Object> SortTargetGlow; // where the list is sorted by the work that the hero is best at
    Ref<Sprite> SortTargetIcon;
    Ref<Label> SortTargetPointLabel;
    Ref<HeroStateLabelControl> StateLabel;

    void SetSortType(ParamType type) { sortType = type; }
    void SetHero(std::shared_ptr<HeroData> hero);
    void Show();
    void Hide();
    void Clear();
    void HideSelfAndCheckStateLabel();
    bool HasSuitableMasteryType() const;
    void SetMasteryPointLabel(double productionPower);

private:
    ParamType sortType = ParamType::Invalid;
    std::shared_ptr<HeroData> targetHero;
};

// Breathes: half a second in, half a second out.
class HeroSortTargetGlowControl : public Component {
public:
    Ref<engine::Sprite> Sprite;

    void OnUpdate() override;

private:
    float elapsedTimeInSec = 0;
    bool isHiding = false;
};

// --- Not used by the game yet

// A hero's points at one work, for templates that place it beside an icon.
class HeroMasteryPointLabelControl : public Component {
public:
    Ref<Object> MasteryPointGroup;
    Ref<Sprite> Icon;
    Ref<Label> MasteryPointLabel;
    Ref<HeroStateLabelControl> StateLabel;

    void SetMasetryType(ParamType type) { masteryType = type; }
    void SetHero(const HeroData& hero);
    void Show() { MasteryPointGroup->SetActive(!StateLabel->HasAbnormalState()); }
    void Hide() { MasteryPointGroup->SetActive(false); }

private:
    ParamType masteryType = ParamType::Invalid;
};

} // namespace inn
