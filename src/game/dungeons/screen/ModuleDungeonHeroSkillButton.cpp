/*
 * Binds one hero's active skill to a button, from showing the hero to firing the skill. Init lets
 * go of the former hero and seats the next; UpdateContents then refreshes the display and runs
 * CheckUsable, which decides whether the skill is ready, waiting or blocked. A short tap fires
 * through the input control, an automatic battle straight from that check, and both end in
 * OnSkillButtonClickedShortly. From there skillUsed stays set until OnSkillHit, which
 * SetAsNotUsing calls itself if the skill ends without a hit.
 */
#include "dungeons/screen/ModuleDungeonHeroSkillButton.h"

#include "app/GameInstance.h"
#include "app/assets/Textures.h"
#include "battle/skills/ActiveSkillController.h"
#include "battle/skills/HeroActorSkillHandler.h"
#include "battle/widgets/BuffIcons.h"
#include "battle/widgets/ManaGauge.h"
#include "constants/Numbers.h"
#include "dungeons/screen/BossLifeMeter.h"
#include "engine/core/Bindable.h"
#include "engine/core/Time.h"
#include "facilities/bedroom/BedManager.h"
#include "heroes/HeroData.h"
#include "heroes/icons/HeroClassIconImageNameProcedure.h"
#include "tactics/targets/AggroPointUIControl.h"
#include "world/actors/HeroActor.h"
#include "world/actors/states/HeroActorState.h"

namespace inn {

BINDABLE(ModuleDungeonHeroSkillButtonUserInputControl, Component);
BINDABLE(ModuleDungeonHeroSkillButton, Component, BuffIconController, ManaGauge, ButtonContents,
         AggroNotiObject, FullLevelNotification, ButtonWidget, HeroFaceIcon, RarityFrameSprite, FrameBgSprite,
         ClassIcon, CoolDownShade, SkillBlockedSprite, HasBedroomBuffIcon, DeathNotiIcon,
         ReinforcementLevelLabel, HPGauge, AggroUIControl, UserInputControl);
BINDABLE(ModuleDungeonHeroSkillManaNeeded, Component, MainIcon, MainCountLabel, NotUseIconObject);

using SkillButton = ModuleDungeonHeroSkillButton;

// --- The finger

void ModuleDungeonHeroSkillButtonUserInputControl::Init(ModuleDungeonHeroSkillButton& button) {
    // Init runs again for each hero seated, but the handlers belong to the button and are hooked
    // up once. Otherwise the event would gain another release with each hero.
    if (std::exchange(SkillButton, button))
        return;
    const auto release = Bind(this, [this] { Release(); });
    button.StatusController.Set_OnSkillDisabled(release);
    button.onManaFullButSkillBlockedOrWaiting += release;
}

void ModuleDungeonHeroSkillButtonUserInputControl::OnPress(bool isDown) {
    // While the control is disabled, even the lifting of the finger is ignored here; a press still
    // open is then ended by the handlers from Init or by OnDisable.
    if (disableControlFlag || !SkillButton)
        return;
    if (!isDown || !SkillButton->HasUsableSkill())
        return Release();
    SkillButton->OnSkillButtonPressed();
    lastPressTime = Time().RealNow();
    isPressed = true;
}

void ModuleDungeonHeroSkillButtonUserInputControl::Release() {
    // The exchange lets one release through per press. The event calls this at each failed check,
    // mostly with no finger down.
    if (!std::exchange(isPressed, false) || !SkillButton)
        return;
    // With now at 10.5 s and a frame of 0.1 s, the release counts from 10.4 s; a press at 10.2 s
    // was thus held for 0.2 s, which is compared with SkillInputTime.
    const double frameStart = Time().RealNow() - Time().RealDelta(); // the finger may have left so early
    // A release forced by a skill that became unusable must not fire it. CheckUsable raises the
    // flag before it calls the event, so such a release fails this test.
    if (SkillButton->HasUsableSkill() && !SkillButton->IsManaFullButSkillIsBlockedOrWaiting &&
        frameStart - lastPressTime < ClientConstants::SkillInputTime)
        SkillButton->OnSkillButtonClickedShortly();
    // Comes after the possible shot, since skillUsed decides whether the range stays visible.
    SkillButton->OnSkillButtonReleased();
}

// --- Its hero

Ref<HeroActor> SkillButton::Actor() const { return TargetHero ? TargetHero->Actor : nullptr; }

void SkillButton::Init(std::shared_ptr<HeroData> hero) {
    UserInputControl->Init(*this);
    // Has to run while TargetHero is still the former hero, whose actor carries this button's
    // callbacks.
    ReleaseHero();
    TargetHero = std::move(hero);
    targetSkill = TargetHero ? TargetHero->ActiveSkillController->GetSkillSpec() : nullptr;
    // Undoes the grey and the grave stone that a fallen predecessor may have left. It touches
    // widgets alone, so it also works without a hero.
    OnHeroRebirth();
    ButtonContents->SetActive(TargetHero != nullptr);
    StatusController.Init(*ButtonWidget);
    BuffIconController->Init(TargetHero.get());
    ManaGauge->Init(TargetHero);
    effectControl.Init(TargetHero, ButtonWidget->Owner());
    skillRangeControl.Init(Actor(), targetSkill);
    if (!targetSkill)
        StatusController.BlockSkill();
    if (!TargetHero)
        return;
    // A hero that is seated must have its actor already; it is used unchecked from here on.
    Actor()->Set_OnHeroDeath(Bind(this, &SkillButton::OnHeroDeath));
    Actor()->Set_OnHeroRebirth(Bind(this, &SkillButton::OnHeroRebirth));
    AggroUIControl->Init(*Actor());
    ShowHero();
    // In an automatic battle this may fire the skill at once, so it stands after all the set-up.
    CheckUsable();
}

void SkillButton::ReleaseHero() {
    skillUsed = false;
    skillRangeControl.Hide();
    ResetSkillEffects();
    // Where it has moved to another button, that one has put its own in their place.
    if (const Ref<HeroActor> actor = Actor(); actor && actor->buffIconController == BuffIconController) {
        actor->Clear_OnHeroDeath();
        actor->Clear_OnHeroRebirth();
        actor->buffIconController = nullptr;
    }
}

void SkillButton::ShowHero() {
    constexpr int firstHonorLevel = 5;
    const HeroSpec& spec = *TargetHero->HeroSpec;
    // A Grade with the value 2 gives "ui_icon_rarity_grade3", and from evolution level 5 on
    // "ui_icon_rarity_grade3_h"; the frame and the background add their own endings.
    const std::string rarity = Format("ui_icon_rarity_grade{0}{1}", static_cast<int>(spec.Grade) + 1,
                                      spec.EvolutionLevel < firstHonorLevel ? "" : "_h");
    RarityFrameSprite->Name = rarity + "_frame";
    FrameBgSprite->Name = rarity + "_bg";
    HeroFaceIcon->Picture = LoadIcon(spec.FaceIconName);
    ClassIcon->Name = HeroClassIconImageNameProcedure::GetClassSpriteName(spec);
    ReinforcementLevelLabel->Text =
        TargetHero->ReinforceLevel > 0 ? Format("+{0}", TargetHero->ReinforceLevel) : "";
    SkillBlockedSprite->Alpha = 0;
    HPGauge->Value = HealthShare(*TargetHero);
    ShowBedroomBuff();
    if (FullLevelNotification)
        FullLevelNotification->SetActive(TargetHero->IsBeyondMaxLevel());
}

void SkillButton::ShowBedroomBuff() {
    const bool hasBuff = BedroomBuffOf(*TargetHero).has_value();
    HasBedroomBuffIcon->Owner().SetActive(hasBuff &&
                                          Game().CurrentBattleType != GameInstance::BattleType::HonorArena);
}

void SkillButton::UpdateContents(float seconds) {
    // Runs ahead of the test for an actor, so that a button without one is also shown as unready.
    CheckUsable();
    skillRangeControl.Update();
    const Ref<HeroActor> actor = Actor();
    if (!actor)
        return;
    BuffIconController->Follow(*actor, seconds);
    ShowBedroomBuff();
    CoolDownShade->Fill = targetSkill && actor->AmIAlive ? actor->Status.CoolDownLeft(*targetSkill) : 0;
    // A dead hero's gauge is left at the 0 that OnHeroDeath put there.
    if (actor->AmIAlive)
        HPGauge->Value = HealthShare(*TargetHero);
}

void SkillButton::OnHeroDeath() {
    AggroNotiObject->SetActive(false);
    deathNotiControl.Show(Owner(), *DeathNotiIcon);
    HPGauge->Value = 0;
}

void SkillButton::OnHeroRebirth() {
    AggroNotiObject->SetActive(true);
    deathNotiControl.Hide(*DeathNotiIcon);
}

void ModuleDungeonHeroSkillButtonDeathNoti::Show(Object& skillButton, Sprite& graveStoneIcon) {
    constexpr float gray = 100.f / 255;
    // Restores the true colours first. If Show ran twice without this, the grey would be saved as
    // the living colour, and a tint of 1 would sink from 0.39 to 0.15.
    Hide(graveStoneIcon);
    graveStoneIcon.Owner().SetActive(true);
    // Widgets that are nearly transparent are left out, and so is the stone itself. Of the others
    // the red, green and blue are dimmed while the tint's own alpha is kept.
    for (const Ref<Widget>& widget : skillButton.GetAllInChildren<Widget>(Search::All))
        if (widget != &graveStoneIcon && widget->Alpha > 0.1f) {
            const Colour living = livingColours.emplace_back(widget, widget->Tint).second;
            widget->Tint = {living.R * gray, living.G * gray, living.B * gray, living.A};
        }
}

void ModuleDungeonHeroSkillButtonDeathNoti::Hide(Sprite& graveStoneIcon) {
    graveStoneIcon.Owner().SetActive(false);
    // The list is emptied as it is read, so a second Hide changes no colours. Widgets destroyed in
    // the meantime are skipped.
    for (const auto& [widget, colour] : std::exchange(livingColours, {}))
        if (widget)
            widget->Tint = colour;
}

// --- Its skill

void SkillButton::CheckUsable() {
    IsManaFullButSkillIsBlockedOrWaiting = false;
    const Ref<HeroActor> actor = Actor();
    if (!actor || !targetSkill)
        return ShowUnready();
    const ActiveSkillController& skill = *TargetHero->ActiveSkillController;
    // Two separate questions: isCharged asks for mana and an elapsed cool-down, isAllowed whether
    // the hero's condition permits a skill. Which of them fails decides what the button shows
    // below.
    const bool isCharged = ManaGauge->HasEnoughMana(skill.GetRequiredManaCount()) &&
                           actor->Status.IsSkillCoolDowned(*targetSkill);
    const bool isAllowed = !actor->Is(LimitedAction::Skill) && actor->Status.IsActiveSkillUsable();
    if (isCharged && actor->AmIAlive && isAllowed && !StatusController.IsBlocked() && !skill.IsSkillUsing) {
        StatusController.EnableSkill();
        SkillBlockedSprite->Alpha = 0;
        ManaGauge->SetFullGauge();
        autoSkillFlag ? OnSkillButtonClickedShortly() : effectControl.CreateReadyEffect();
        return;
    }
    effectControl.DestroyReadyEffect();
    // Raised for a lack of mana or a dead hero as well, whatever its name says.
    IsManaFullButSkillIsBlockedOrWaiting = true;
    onManaFullButSkillBlockedOrWaiting();
    if (!isCharged || !actor->AmIAlive)
        return ShowUnready();
    // Charged and alive, yet not ready: a hero that is not allowed to act gets the blocked mark,
    // while a blocked button or a skill in progress shows as waiting. StatusController keeps its
    // state here, so HasUsableSkill alone does not tell that the skill can fire.
    SkillBlockedSprite->Alpha = isAllowed ? 0 : 1;
    isAllowed ? ManaGauge->SetWaitGauge() : ManaGauge->SetBlockGauge();
}

void SkillButton::ShowUnready() {
    StatusController.DisableSkill();
    SkillBlockedSprite->Alpha = 0;
    ManaGauge->ResetFullGauge();
    ManaGauge->ResetBlockGauge();
    ManaGauge->ResetWaitGauge();
}

// Does not check mana or cool-down itself; callers have to make sure that the skill is ready.
void SkillButton::OnSkillButtonClickedShortly() {
    const Ref<HeroActor> actor = Actor();
    if (!actor || !targetSkill)
        return;
    ActiveSkillController& skill = *TargetHero->ActiveSkillController;
    ManaGauge->UseMana(skill.GetRequiredManaCount());
    actor->Status.ResetSkillCool(*targetSkill); // like its mana, also where it never comes to a clip
    // The mark and the handler are set before UseSkill, so that a hit reported during that call is
    // not missed.
    skillUsed = true;
    actor->skillHandler->Set_OnSkillHandlerCalled(Bind(this, &SkillButton::OnSkillHit));
    skill.UseSkill();
}

void SkillButton::OnSkillButtonReleased() {
    const Ref<HeroActor> actor = Actor();
    // The range of a fired skill stays, except where the hero is gone, dead or stunned and the hit
    // may not come.
    if (!skillUsed || !actor || !actor->AmIAlive || actor->actorState->IsStunned())
        skillRangeControl.Hide();
}

void SkillButton::OnSkillHit() {
    // Cleared first, or the call below would take the skill as still on its way and keep its range
    // visible.
    skillUsed = false;
    OnSkillButtonReleased();
    if (const Ref<HeroActor> actor = Actor())
        actor->skillHandler->Set_OnSkillHandlerCalled({});
}

void SkillButton::SetAsUsing(const HeroData& hero) {
    effectControl.CreateUsingEffect(hero);
    StatusController.SetSkillAsUsing(&hero == TargetHero.get());
}

void SkillButton::OnSkillFire(const HeroData& hero) {
    effectControl.RemoveUsingEffect(hero);
    effectControl.CreateFireEffect(hero);
}

void SkillButton::SetAsNotUsing(const HeroData& hero) {
    effectControl.RemoveUsingEffect(hero);
    StatusController.SetSkillAsNotUsing(&hero == TargetHero.get());
    if (&hero == TargetHero.get() && skillUsed) // it has ended without a hit
        OnSkillHit();
}

void SkillButton::AddManaPoint(const HeroActor& actor, float count, const std::function<void()>& whenShown) {
    // Buttons of other heroes neither animate nor call whenShown.
    if (actor.HeroData == TargetHero)
        ManaGauge->AddManaWithAnimation(count, whenShown);
}

void SkillButton::EnableAutoBattle() {
    autoSkillFlag = true;
    UserInputControl->DisableControl();
}

void SkillButton::DisableAutoBattle() {
    autoSkillFlag = false;
    UserInputControl->EnableControl();
}

void ModuleDungeonHeroSkillManaNeeded::SetManaInfo(int cost) {
    Owner().SetActive(true);
    // A cost of 0 shows the icon for it and leaves the sprite and the count as they were.
    NotUseIconObject->SetActive(cost == 0);
    if (cost == 0)
        return;
    MainIcon->Name = "UI_Icon_Mana_White";
    MainCountLabel->Text = std::to_string(cost);
}

} // namespace inn
