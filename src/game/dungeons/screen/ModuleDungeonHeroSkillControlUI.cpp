/*
 * Runs the row of skill buttons for a party. Init takes the stage's heroes, sorts them by
 * formation and seats one per button, and RefreshSkillButtons repeats that later for the places
 * that changed. Events from the fight are passed to the whole row, and the buttons compare the
 * hero with their own. Automatic battle is switched through the handlers given to AutoSkillMark,
 * which set the row's flag and that of each button.
 */
#include "dungeons/screen/ModuleDungeonHeroSkillControlUI.h"

#include "battle/buttons/AutoSkillMark.h"
#include "battle/widgets/BuffIcons.h"
#include "battle/widgets/ManaGauge.h"
#include "dungeons/run/StageData.h"
#include "dungeons/screen/ModuleDungeonHeroSkillButton.h"
#include "engine/core/Bindable.h"
#include "world/actors/HeroActor.h"
#include "world/levels/LevelData.h"

namespace inn {

BINDABLE(ModuleDungeonHeroSkillControlUI, Component, AutoSkillMark);

using SkillRow = ModuleDungeonHeroSkillControlUI;

// Heroes with equal indices keep their order, so they do not swap buttons from one sort to the
// next. The list must hold no null entries.
static void SortByFormation(std::vector<Ref<HeroActor>>& heroes) {
    std::ranges::stable_sort(heroes, {}, [](const Ref<HeroActor>& hero) { return hero->FormationIndex; });
}

// --- Its heroes

void SkillRow::Init(StageData& runStage) {
    // A weak reference, so the row does not keep a finished run alive.
    stage = runStage.weak_from_this();
    // It also has to precede SetSkills: seating a hero checks its skill, and a flag left from the
    // last run would fire it.
    DisableAutoBattle(); // until this run's choice is known
    SetSkills(runStage.LevelData->FriendActors);
    AutoSkillMark->Init(runStage.StageSpec->Type, Bind(this, &SkillRow::EnableAutoBattle),
                        Bind(this, &SkillRow::DisableAutoBattle));
}

// Sorts the caller's own list, so the stage's FriendActors change their order too. With three
// heroes and five buttons the last two are emptied; heroes beyond the last button get none.
void SkillRow::SetSkills(std::vector<Ref<HeroActor>>& heroList) {
    SortByFormation(heroList);
    for (std::size_t place = 0; place < SkillButtons.size(); ++place)
        place < heroList.size() ? Seat(place, *heroList[place]) : SkillButtons[place]->Init(nullptr);
}

void SkillRow::Seat(std::size_t place, HeroActor& hero) {
    SkillButtons[place]->Init(hero.HeroData);
    // Set after the button's Init, which clears this field when it releases a hero that still
    // points to its icons. The other way round, seating the same hero again would lose it.
    hero.buffIconController = SkillButtons[place]->BuffIconController;
}

void SkillRow::RefreshSkillButtons() {
    // Throws if the stage no longer exists, so this may be called only during a run.
    std::vector<Ref<HeroActor>>& heroList = std::shared_ptr(stage)->LevelData->FriendActors;
    SortByFormation(heroList);
    for (std::size_t place = 0; place < std::min(heroList.size(), SkillButtons.size()); ++place)
        if (HeroActor& hero = *heroList[place];
            SkillButtons[place]->TargetHero != hero.HeroData ||
            hero.buffIconController != SkillButtons[place]->BuffIconController)
            Seat(place, hero);
}

void SkillRow::ClearSkillButtonOfHero(const HeroData& hero) {
    for (const auto& button : SkillButtons)
        if (button->TargetHero.get() == &hero)
            button->Init(nullptr);
}

void SkillRow::ResetSkillButtons() {
    for (const auto& button : SkillButtons)
        button->Init(nullptr);
}

void SkillRow::UpdateContents(float seconds) {
    for (const auto& button : SkillButtons)
        button->UpdateContents(seconds);
}

void SkillRow::CheckUsableSkills() {
    for (const auto& button : SkillButtons)
        button->CheckUsable();
}

void SkillRow::EnableSkillButtons() {
    AutoSkillMark->SayThatItIsOff();
    for (const auto& button : SkillButtons) {
        button->StatusController.UnblockSkill();
        // Set without a look at the mana; the next check takes it back where the charge is
        // missing.
        button->ManaGauge->SetFullGauge();
    }
}

void SkillRow::DisableSkillButtons() {
    for (const auto& button : SkillButtons) {
        button->StatusController.BlockSkill();
        // Takes away a range still on show, unless a fired skill is waiting for its hit.
        button->OnSkillButtonReleased();
    }
}

// --- Automatic battle

void SkillRow::EnableAutoBattle() {
    AutoSkillMark->Activate();
    isAutoBattle = true;
    // Nothing is fired here; the buttons do so at their next check.
    for (const auto& button : SkillButtons)
        button->EnableAutoBattle();
}

void SkillRow::DisableAutoBattle() {
    AutoSkillMark->Deactivate();
    isAutoBattle = false;
    for (const auto& button : SkillButtons)
        button->DisableAutoBattle();
}

void SkillRow::ForceAutoBattle() { AutoSkillMark->BlockUserControl(); }
void SkillRow::HideAutoBattleMark() { AutoSkillMark->Hide(); }

// --- From the fight

void SkillRow::OnHeroSkillStartUsing(const HeroData& hero) {
    for (const auto& button : SkillButtons)
        button->SetAsUsing(hero);
}

void SkillRow::OnHeroSkillFire(const HeroData& hero) {
    for (const auto& button : SkillButtons)
        button->OnSkillFire(hero);
}

void SkillRow::OnHeroSkillFinishUsing(const HeroData& hero) {
    for (const auto& button : SkillButtons)
        button->SetAsNotUsing(hero);
}

void SkillRow::AddManaPoint(const HeroActor& hero, float count) {
    // The check that follows the animation covers the whole row, and in an automatic battle it can
    // fire the skill that the new mana has paid for.
    for (const auto& button : SkillButtons)
        button->AddManaPoint(hero, count, Bind(this, &SkillRow::CheckUsableSkills));
}

} // namespace inn
