/*
 * Fills the two stat pages and the personality lines of a hero. Each Init writes the yellow titles
 * and hands the hero to its stat lists, which choose and format the values by the list type they
 * are given. The second page also passes the hero on to the personality control.
 */
#include "heroes/screens/stats/StatPages.h"

#include "data/SpecManagers.h"
#include "data/texts/ConstString.h"
#include "data/texts/LangSpecManager.h"
#include "engine/core/Bindable.h"
#include "foundation/text/Format.h"
#include "heroes/HeroData.h"
#include "heroes/icons/HeroSpriteNames.h"
#include "ui/texts/BBCodeProcedure.h"

namespace inn {

BINDABLE(UIWinPopUpHeroDetailPersonality, Component, PersonalityLabel, DescriptionLabel);
BINDABLE(UIWinPopUpHeroDetailStat1Control, Component, BattlePowerLabel, BattleStatTitle, ResistStatTitle,
         BattleStat, ResistStat);
BINDABLE(UIWinPopUpHeroDetailStat2Control, Component, BattleSupportStatTitle, LivingStatTitle,
         BattleSupportStats, LivingStats, PersonalityControl);

static std::string Yellow(std::string_view text) {
    return BBCodeProcedure::SetBBCode(BBCodeType::Yellow, text);
}

void UIWinPopUpHeroDetailPersonality::Init(const HeroData& hero) {
    // One key serves both tables, that of the names and that of the descriptions.
    const Text& personality = hero.HeroSpec->Personality;
    PersonalityLabel->Text = Format("{0} {1}", Yellow(ConstString.UI_Personality_Title),
                                    Specs().HeroPersonailtyNameLangSpec->FindByName(personality));
    DescriptionLabel->Text = Specs().HeroPersonailtyDescLangSpec->FindByName(personality);
}

void UIWinPopUpHeroDetailStat1Control::Init(const HeroData& hero) {
    // The places are out of order: {2} is the colour code that opens the yellow part and [-]
    // closes it. Title and colon are thus yellow, while the number keeps the label's own colour.
    BattlePowerLabel->Text = Format("[{2}]{0}:[-] {1}", ConstString.UI_BattlePower,
                                    BattlePowerTextProcedure::BattlePowerText(hero.Parameters.BattlePower()),
                                    GetBBCode(BBCodeType::Yellow));
    BattleStatTitle->Text = Yellow(ConstString.UI_StatTypeBattle);
    ResistStatTitle->Text = Yellow(ConstString.UI_StatTypeResist);
    // The Battle list comes without a battle power line, which would repeat the label above.
    BattleStat->UpdateForm(hero, CurrentBaseStatType::Battle);
    ResistStat->UpdateForm(hero, CurrentBaseStatType::Resist);
}

void UIWinPopUpHeroDetailStat2Control::Init(const HeroData& hero) {
    BattleSupportStatTitle->Text = Yellow(ConstString.UI_StatTypeBattleSupport);
    LivingStatTitle->Text = Yellow(ConstString.UI_StatTypeLiving);
    BattleSupportStats->UpdateForm(hero, CurrentBaseStatType::BattleSupport);
    LivingStats->UpdateForm(hero, CurrentBaseStatType::Living);
    PersonalityControl->Init(hero);
}

} // namespace inn
