/*
 * Draws skill icons and opens the details of a skill when its icon is tapped. A holder makes its
 * icon from a template on the first call of Icon, and UpdateFrom then stores the skill, level and
 * picture in it. The shared base class handles visibility and clicks, and calls OpenDetails, which
 * the active and passive icons each override to open the same window with their own kind of skill.
 */
#include "heroes/screens/skills/SkillIcons.h"

#include "app/GameInstance.h"
#include "app/assets/Textures.h"
#include "data/SpecManagers.h"
#include "data/skills/PassiveSkillSpecManager.h"
#include "data/tables/SpecItemStringNullChecker.h"
#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "foundation/log/DebugQuorv.h"
#include "foundation/text/Format.h"
#include "heroes/HeroData.h"
#include "heroes/screens/skills/UiWinPopUpSkillDetail.h"
#include "ui/controls/ClickOnDragViewHandler.h"

namespace inn {

BINDABLE(SkillIcon, Component, Contents, IconTexture, SkillLevelLabel);
BINDABLE(StandardSkillIconHandler, SkillIcon, IconFrame);
BINDABLE(StandardPassiveSkillIconHandler, SkillIcon, BackgroundImage, Fader);
BINDABLE(StandardSkillIconDefaultHolder, Component);
BINDABLE(StandardPassiveSkillIconDefaultHolder, Component);
BINDABLE(UiWinHeroDetailUpdatorSkills, Component, ActiveSkillIcon, PassiveSkillIcon1, PassiveSkillIcon2);

void SkillIcon::OnStart() {
    if (const auto touch = Owner().Get<ClickOnDragViewHandler>())
        touch->OnClickedEvent += Bind(this, &SkillIcon::OnClicked);
}

// Replaces whatever handler was set before. OpenDetails is virtual and reads the stored skill when
// the click comes, so the handler stays right after a later UpdateFrom.
void SkillIcon::SetDefaultClickEvents() {
    OnClickedEvent = Bind(this, [this] { OpenDetails(); });
}

void SkillIcon::OnClicked(Object&, bool) {
    // Hide switches off Contents but not the icon's own object, so a click could still arrive
    // while nothing is shown.
    if (OnClickedEvent && Contents->IsSelfActive())
        OnClickedEvent();
}

// Without setClickHandler an earlier handler is left in place, not removed.
void SkillIcon::ShowLevel(int level, bool setClickHandler) {
    skillLevel = level;
    Show();
    SkillLevelLabel->Text = Format("Lv.{0}", level);
    if (setClickHandler)
        SetDefaultClickEvents();
}

// --- Active

StandardSkillIconHandler& StandardSkillIconHandler::CreateIconObjectUnder(Object& parent) {
    return *Instantiate<StandardSkillIconHandler>("UI2/StandardSkillIcon", parent);
}

void StandardSkillIconHandler::UpdateFrom(const SkillSpec* skillSpec, int level, bool setClickHandler) {
    TargetSkillSpec = skillSpec;
    // This writes the level text, so it has to run before the label is cleared for an empty slot.
    // If an icon that had a skill becomes empty, its old handler remains, but the details window
    // refuses to open without a skill.
    ShowLevel(level, skillSpec && setClickHandler);
    IconFrame->SetActive(skillSpec != nullptr);
    // Emptied first, so that a skill without an icon name shows no picture instead of the previous
    // skill's.
    IconTexture->Picture = nullptr;
    if (!skillSpec)
        SkillLevelLabel->Text.clear();
    else if (SpecItemStringNullChecker::isNone(skillSpec->UiIconName))
        DebugQuorv::LogWarning("SkillIcon Texture Name is None!");
    else
        IconTexture->Picture = LoadIcon(skillSpec->UiIconName);
}

void StandardSkillIconHandler::OpenDetails() const {
    UiWinPopUpSkillDetail::Create(TargetSkillSpec, nullptr, skillLevel, false);
}

// --- Passive

StandardPassiveSkillIconHandler& StandardPassiveSkillIconHandler::CreateIconObjectUnder(Object& parent) {
    return *Instantiate<StandardPassiveSkillIconHandler>("UI2/StandardPassiveSkillIcon", parent);
}

void StandardPassiveSkillIconHandler::UpdateFrom(const PassiveSkillSpec& skillSpec, int level,
                                                 bool setClickHandler, bool enabled) {
    // Only the address is kept for the later click, so the spec has to outlive its use by the
    // icon.
    TargetPassiveSkillSpec = &skillSpec;
    passiveEnabled = enabled;
    ShowLevel(level, setClickHandler);
    IconTexture->Picture = LoadIcon(skillSpec.SkillIcon);
    BackgroundImage->SetActive(false);
    Fader->SetActive(!enabled);
}

void StandardPassiveSkillIconHandler::OpenDetails() const {
    UiWinPopUpSkillDetail::Create(nullptr, TargetPassiveSkillSpec, skillLevel, passiveEnabled);
}

// --- A hero's row

static void ShowPassive(StandardPassiveSkillIconHandler& icon, const HeroData& hero, std::size_t place) {
    // A skill counts as learned only if the learned list has the same id at the same place.
    // Otherwise the spec for the hero's current skill level comes from the table and is shown
    // veiled. If the table has none either, the icon is left untouched, which means hidden after
    // Clear.
    const std::vector<int>& ids = hero.HeroSpec->PassiveSkillIDs;
    if (place >= ids.size())
        return;
    const int level = hero.HeroSkill.SkillLevel;
    const auto& learned = hero.HeroSkill.PassiveSkills();
    if (place < learned.size() && learned[place] && learned[place]->ID == ids[place])
        icon.UpdateFrom(*learned[place], level, true, true);
    else if (const auto* const toCome = Specs().PassiveSkillSpec->GetSpecByIdAndLevel(ids[place], level))
        icon.UpdateFrom(*toCome, level, true, false);
}

void UiWinHeroDetailUpdatorSkills::UpdateFrom(const HeroData& heroData) {
    // Needed first, because a passive place without a skill is skipped below and would otherwise
    // go on showing the previous hero's.
    Clear();
    const auto& active = heroData.HeroSkill.ActiveSkills();
    // Of three active skills the one at index 1 is shown, of a single one that at index 0. With
    // none, null makes the icon an empty slot, without frame or level.
    const SkillSpec* const shown = active.size() > 1 ? active[1] : active.empty() ? nullptr : active[0];
    ActiveSkillIcon->Icon().UpdateFrom(shown, heroData.HeroSkill.SkillLevel, true);
    if (heroData.HeroSpec->PassiveSkill1 != 0)
        ShowPassive(PassiveSkillIcon1->Icon(), heroData, 0);
    if (heroData.HeroSpec->PassiveSkill2 != 0)
        ShowPassive(PassiveSkillIcon2->Icon(), heroData, 1);
}

// Icon makes a missing icon before hiding it, so this also works on a row that has not been filled
// yet.
void UiWinHeroDetailUpdatorSkills::Clear() {
    ActiveSkillIcon->Icon().Hide();
    PassiveSkillIcon1->Icon().Hide();
    PassiveSkillIcon2->Icon().Hide();
}

} // namespace inn
