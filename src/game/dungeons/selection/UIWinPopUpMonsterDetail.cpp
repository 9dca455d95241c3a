/*
 * Fills a popup with one monster's name, personality text, unique name and stats, all read from
 * its HeroData. Create pushes the window, lets Init write the labels and only then shows it, so it
 * opens with its values in place.
 */
#include "dungeons/selection/UIWinPopUpMonsterDetail.h"

#include "data/SpecManagers.h"
#include "data/heroes/HeroSpec.h"
#include "data/texts/LangSpecManager.h"
#include "data/texts/StatNameLangSpecManager.h"
#include "engine/core/Bindable.h"
#include "foundation/text/Format.h"
#include "heroes/HeroData.h"
#include "heroes/screens/HeroTexts.h"
#include "ui/icons/StandardIconHolders.h"

namespace inn {

BINDABLE(UIWinPopUpMonsterDetail, UiWindow, MonsterNameLabel, MonsterCharacterLabel, MonsterIdLabel,
         MonsterIcon, AttackLabel, AttackValueLabel, HPLabel, HPValueLabel, P_DefenceLabel,
         P_DefenceValueLabel, M_DefenceLabel, M_DefenceValueLabel);

// The stat picks the caption from the language table; the value is shown without decimals.
static void ShowStat(Label& name, Label& number, ParamType stat, std::int64_t value) {
    name.Text = Specs().StatNameSpec->FindByType(stat);
    number.Text = Format("{0:n0}", value);
}

Ref<UIWinPopUpMonsterDetail> UIWinPopUpMonsterDetail::Create(const std::shared_ptr<HeroData>& data) {
    const auto window = Push<UIWinPopUpMonsterDetail>("UI2/Window/PopUp/WinPopUpMonsterDetail");
    window->Init(data);
    window->Show();
    return window;
}

void UIWinPopUpMonsterDetail::Init(const std::shared_ptr<HeroData>& data) {
    const HeroSpec& kind = *data->HeroSpec;
    MonsterIcon->Icon().UpdateFrom(data);
    MonsterIcon->Icon().SetClickHandlerType(StandardIconClickHandler::NoClick);
    MonsterNameLabel->Text = HeroTexts::Name(kind);
    MonsterCharacterLabel->Text = Specs().HeroPersonailtyDescLangSpec->FindByName(kind.Personality);
    MonsterIdLabel->Text = kind.UniqueName;

    using enum ParamType;
    const ActorParameter& stats = data->Parameters;
    // The attack row holds one number, physical or magical by the monster's own type. For a type
    // that is neither, both labels keep what the template gave them.
    if (const HeroType type = data->HeroType; type == HeroType::Physical || type == HeroType::Magical)
        ShowStat(*AttackLabel, *AttackValueLabel, type == HeroType::Physical ? PhysicalAtk : MagicalAtk,
                 stats.Attack(true, type));
    // Both defences are shown whatever the monster's own type; the type passed here picks which
    // defence is asked for.
    ShowStat(*P_DefenceLabel, *P_DefenceValueLabel, PhysicalAC, stats.Defence(true, HeroType::Physical));
    ShowStat(*M_DefenceLabel, *M_DefenceValueLabel, MagicalAC, stats.Defence(true, HeroType::Magical));
    ShowStat(*HPLabel, *HPValueLabel, HP, stats.MaxHP(true));
}

} // namespace inn
