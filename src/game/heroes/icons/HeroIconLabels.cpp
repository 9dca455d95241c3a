/*
 * Fills the labels on a hero icon: what occupies the hero, the value a list is sorted by, and its
 * production skill. The state label and the sort value give way to each other: showing the value
 * clears the state, and a state on a greyed icon hides the value. The state label follows the hero
 * through two event handlers, so a hero has to be let go through ClearHero. The glow animates
 * itself every frame.
 */
#include "heroes/icons/HeroIconLabels.h"

#include "data/SpecManagers.h"
#include "data/texts/ConstString.h"
#include "data/texts/ConstStringDataSpecManager.h"
#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "foundation/Rounding.h"
#include "heroes/HeroData.h"
#include "heroes/stats/StatProcedure.h"
#include "ui/icons/StandardIconHandler.h"

namespace inn {

BINDABLE(HeroStateLabelControl, StandardIconPart, StateGroup, StateLabel, SortTarget);
BINDABLE(HeroSortTargetPointLabelControl, StandardIconPart, SortTargetGroup, SortTargetGlow, SortTargetIcon,
         SortTargetPointLabel, StateLabel);
BINDABLE(HeroSortTargetGlowControl, Component, Sprite);
BINDABLE(HeroMasteryPointLabelControl, Component, MasteryPointGroup, Icon, MasteryPointLabel, StateLabel);

namespace {

// What holds a hero, and the name of its text. The first that applies is shown.
constexpr std::pair<HeroActionType, std::string_view> occupations[] = {
    {HeroActionType::Dungeon, "InBattle"},
    {HeroActionType::Exploration, "InExploration"},
    {HeroActionType::Cooking, "InCook"},
    {HeroActionType::InBed, "InBed"},
    {HeroActionType::Alchemy, "InAlchemy"},
    {HeroActionType::FloorReinforcing, "InEnhancingFloor"},
    {HeroActionType::InTraining, "InTraining"},
    {HeroActionType::ItemModifying, "ItemModifying"},
    {HeroActionType::GuildReinforce, "GuildReinforcing"},
    {HeroActionType::GameMachineUsing, "AtGameMachine"},
    {HeroActionType::GuildRaidExplore, "GuildExploring"},
};

// Empty for what no list of heroes is sorted by.
std::string_view SpriteOfStat(ParamType type) {
    // The empty name also serves as the test for whether a type can be shown at all.
    switch (type) {
    case ParamType::PhysicalAtk: return "ui_img_working_atk";
    case ParamType::MagicalAtk: return "ui_img_working_matk";
    case ParamType::HP: return "ui_img_working_hp";
    case ParamType::PhysicalAC: return "ui_img_working_def";
    case ParamType::MagicalAC: return "ui_img_working_mdef";
    case ParamType::ExplorationPoint: return "ui_img_mastery_exploration";
    case ParamType::BlacksmithPoint: return "ui_img_mastery_blacksmith";
    case ParamType::CookPoint: return "ui_img_mastery_cook";
    case ParamType::AlchemyPoint: return "ui_img_mastery_alchemy";
    case ParamType::BuildPoint: return "ui_img_mastery_build";
    default: return {};
    }
}

// SetHero comes here only for types that have a sprite and no mastery type. Of those, HP is the
// one that falls to the default.
std::int64_t FightingStat(const ActorParameter& stats, ParamType type) {
    switch (type) {
    case ParamType::PhysicalAtk: return stats.Attack(false, HeroType::Physical);
    case ParamType::MagicalAtk: return stats.Attack(false, HeroType::Magical);
    case ParamType::PhysicalAC: return stats.Defence(false, HeroType::Physical);
    case ParamType::MagicalAC: return stats.Defence(false, HeroType::Magical);
    default: return stats.MaxHP(false);
    }
}

} // namespace

// --- The state

void HeroStateLabelControl::InitHero(std::shared_ptr<HeroData> shown, bool isColorActive) {
    // Takes the handlers off the former hero before the pointer is replaced; afterwards they could
    // no longer be reached.
    ClearHero();
    hero = std::move(shown);
    activeColorState = isColorActive;
    if (hero && isUpdatingStateLabelForHero)
        FollowHero();
}

// Can be reached from InitHero and from SetUpdatingStateLabelForHero, in either order. A token of
// 0 means not yet subscribed, so a second call only refreshes the label and adds no second
// handler.
void HeroStateLabelControl::FollowHero() {
    if (activityToken == 0) {
        const auto update = Bind(this, &HeroStateLabelControl::UpdateActionType);
        activityToken = hero->ActionType.OnTypeChanged += update;
        interruptToken = hero->OnSetInterruptFlag += update;
    }
    UpdateActionType();
}

void HeroStateLabelControl::ClearHero() {
    // A token other than 0 implies that hero is set. interruptToken is given together with
    // activityToken and has no meaning without it, so it needs no reset of its own.
    if (activityToken != 0) {
        hero->ActionType.OnTypeChanged.Remove(std::exchange(activityToken, 0));
        hero->OnSetInterruptFlag.Remove(interruptToken);
    }
    hero = nullptr;
}

// May be switched on before or after a hero is given: without one, InitHero starts following
// later.
void HeroStateLabelControl::SetUpdatingStateLabelForHero() {
    isUpdatingStateLabelForHero = true;
    if (hero)
        FollowHero();
}

void HeroStateLabelControl::SetUpdatingBlindByHeroState() {
    isUpdatingBlindByHeroState = true;
    if (hero)
        UpdateActionType();
}

// Gives the text of the first state that applies, or nullopt for a hero who is free. The order is
// the priority: an exhausted hero who is also locked shows exhaustion. The hero must not be null.
std::optional<std::string> HeroStateLabelControl::StateOfHero() const {
    const HeroActionTypeStatus& activity = hero->ActionType;
    // For a hero in a party only the occupations count, and none of the checks further down is
    // reached.
    if (hero->OwnerPartyID != 0) {
        for (const auto& [flag, text] : occupations)
            if (activity.HasActionType(flag))
                return Specs().ConstStringDataSpecManager->GetValue(text, Specs().Reader.Language).Value();
        return StateLabel->Text; // between two of them
    }
    if (activity.HasActionType(HeroActionType::PvP))
        return ConstString.UI_PvPResultToBattleTabButtonLabel.Value();
    if (activity.HasActionType(HeroActionType::Exhaustion))
        return ConstString.UI_Exhaustion.Value();
    if (hero->InterruptFlag != InterruptType::None)
        return ConstString.UI_Interrupt.Value();
    // HeroGrade::Invalid means that no grade is demanded. Otherwise every other grade is marked as
    // limited.
    if (limitedGrade != HeroGrade::Invalid && limitedGrade != hero->HeroSpec->Grade)
        return ConstString.UI_HonorArena_GradeLimited.Value();
    if (isUsingLockedLabel && hero->IsHired && hero->IsLocked)
        return ConstString.UI_HeroLocked.Value();
    return std::nullopt;
}

void HeroStateLabelControl::UpdateActionType() {
    // If the label does not follow the hero, its text stays as SetLabel or ClearLabel left it, and
    // the colour below is still worked out from that.
    if (hero && isUpdatingStateLabelForHero) {
        const std::optional<std::string> state = StateOfHero();
        hasAbnormalState = state.has_value();
        StateGroup->SetActive(hasAbnormalState);
        StateLabel->Text = state.value_or("");
    }
    if (!isUpdatingBlindByHeroState)
        return;
    // The icon is lit only if no text is shown and the caller of InitHero allowed colour. Any text
    // greys it, also one set by hand.
    const bool isActive = StateLabel->Text.empty() && activeColorState;
    // The colour is set before SortTarget is shown, because Show reads it back to decide whether
    // the value may appear.
    BaseIcon().SetButtonColorInForce(isActive);
    if (isActive)
        SortTarget->Show();
    else
        SortTarget->Hide();
}

void HeroStateLabelControl::ClearStateLabel() {
    StateGroup->SetActive(false);
    StateLabel->Text.clear();
    hasAbnormalState = false;
}

void HeroStateLabelControl::SetLabel(const std::string& text, bool isAbnormal) {
    // The first label wins: while one is up, another is ignored, and its abnormal flag is ignored
    // with it.
    if (StateGroup->IsSelfActive())
        return;
    hasAbnormalState |= isAbnormal;
    StateGroup->SetActive(true);
    StateLabel->Text = text;
}

void HeroStateLabelControl::ClearLabel(const std::string& text, bool isAbnormal) {
    // Only the label that was set is cleared. If "in battle" is up, clearing "in party" changes
    // nothing, so callers need not know which one is shown.
    if (StateLabel->Text != text)
        return;
    // Clearing an abnormal label resets the flag; clearing an ordinary one leaves it as it is.
    hasAbnormalState &= !isAbnormal;
    StateGroup->SetActive(false);
    StateLabel->Text.clear();
}

void HeroStateLabelControl::SetInPartyLabel() { SetLabel(ConstString.UI_HeroInParty, false); }
void HeroStateLabelControl::ClearInPartyLabel() { ClearLabel(ConstString.UI_HeroInParty, false); }
void HeroStateLabelControl::SetInBattleLabel() { SetLabel(ConstString.InBattle, true); }
void HeroStateLabelControl::ClearInBattleLabel() { ClearLabel(ConstString.InBattle, true); }
void HeroStateLabelControl::SetRestInPeaceLabel() { SetLabel(ConstString.RestInPeace, true); }
void HeroStateLabelControl::ClearRestInPeaceLabel() { ClearLabel(ConstString.RestInPeace, true); }
void HeroStateLabelControl::SetCannotTagHeroLabel() { SetLabel(ConstString.CannotTagHero, true); }
void HeroStateLabelControl::ClearCannotTagHeroLabel() { ClearLabel(ConstString.CannotTagHero, true); }

// --- The value that the list is sorted by

void HeroSortTargetPointLabelControl::SetHero(std::shared_ptr<HeroData> hero) {
    targetHero = std::move(hero);
    // Without a hero or a sortable type the value makes room, and the state label is worked out
    // anew.
    if (!targetHero || SpriteOfStat(sortType).empty())
        return HideSelfAndCheckStateLabel();
    Show();
    SortTargetIcon->Name = SpriteOfStat(sortType);
    // Production values keep one decimal, so 12.34 reads 12.3. Fighting stats are whole numbers
    // with grouped digits, so 12345 reads 12,345.
    if (const HeroMasteryType work = StatProcedure::ToMasteryType(sortType); work != HeroMasteryType::None)
        SetMasteryPointLabel(targetHero->ProductionPower(work));
    else
        SortTargetPointLabel->Text = Format("{0:n0}", FightingStat(targetHero->Parameters, sortType));
}

void HeroSortTargetPointLabelControl::SetMasteryPointLabel(double productionPower) {
    SortTargetPointLabel->Text = Format("{0:0.0}", productionPower);
    SortTargetPointLabel->Tint = {};
}

void HeroSortTargetPointLabelControl::Show() {
    // Both are needed to hold the value back: a grey icon and a text that explains it. A state
    // text on a lit icon is cleared instead, and the value is shown.
    const bool isGreyedByState = !BaseIcon().IsButtonColorActive() && !StateLabel->StateLabel->Text.empty();
    if (isGreyedByState || !targetHero || SpriteOfStat(sortType).empty())
        return Hide();
    SortTargetGroup->SetActive(true);
    StateLabel->ClearStateLabel();
    SortTargetGlow->SetActive(HasSuitableMasteryType());
}

void HeroSortTargetPointLabelControl::Hide() {
    SortTargetGroup->SetActive(false);
    SortTargetGlow->SetActive(false);
}

void HeroSortTargetPointLabelControl::Clear() {
    targetHero = nullptr;
    Hide();
}

// UpdateActionType may call Show in turn. That ends in plain Hide when there is nothing to show,
// and so does not come back here.
void HeroSortTargetPointLabelControl::HideSelfAndCheckStateLabel() {
    Hide();
    StateLabel->UpdateActionType();
}

// True only if the list is sorted by the very work the hero's spec is made for. A fighting stat
// has no mastery type and never glows.
bool HeroSortTargetPointLabelControl::HasSuitableMasteryType() const {
    const HeroMasteryType work = StatProcedure::ToMasteryType(sortType);
    return targetHero && work != HeroMasteryType::None && work == targetHero->HeroSpec->HeroMasteryType;
}

void HeroSortTargetGlowControl::OnUpdate() {
    constexpr float blinkPeriodInSec = 0.5f;
    elapsedTimeInSec += Time().Delta();
    // Each half second the direction turns. The swell is continuous there: it rises to 1, and the
    // falling half starts from 1 - 0.
    if (elapsedTimeInSec > blinkPeriodInSec) {
        elapsedTimeInSec = 0;
        isHiding = !isHiding;
    }
    const float part = elapsedTimeInSec / blinkPeriodInSec;
    // After 0.25 s of rising, part and swell are 0.5, which gives a scale of 1.1 and an alpha of
    // 0.75. Over a full cycle the scale moves between 1 and 1.2, the alpha between 0.5 and 1.
    const float swell = isHiding ? 1 - part : part;
    Sprite->Owner().SetLocalScale(Vec3(1 + 0.2f * swell));
    Sprite->Alpha = 0.5f + 0.5f * swell;
}

void HeroMasteryPointLabelControl::SetHero(const HeroData& hero) {
    // Types without a mastery type hide the label, and its former icon and text are left
    // unchanged.
    if (StatProcedure::ToMasteryType(masteryType) == HeroMasteryType::None)
        return Hide();
    Show();
    Icon->Name = SpriteOfStat(masteryType);
    // Shows the hero's parameter as a whole number, unlike the sort label, which shows
    // ProductionPower with a decimal.
    MasteryPointLabel->Text =
        std::to_string(Truncated(hero.Parameters.GetAbsoluteValueCommon(false, masteryType)));
}

} // namespace inn
