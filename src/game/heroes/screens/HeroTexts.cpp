#include "heroes/screens/HeroTexts.h"

#include "data/SpecManagers.h"
#include "data/texts/LangSpecManager.h"
#include "foundation/text/Format.h"
#include "heroes/HeroData.h"

namespace inn {

std::string HeroTexts::Name(const HeroSpec& spec) {
    return Specs().HeroNameLangSpec->FindByName(spec.UiNameId);
}

std::string HeroTexts::ReinforcedName(const HeroData& hero) {
    return Format(hero.ReinforceLevel < 1 ? "{0}" : "{0} +{1}", Name(*hero.HeroSpec), hero.ReinforceLevel);
}

std::string HeroTexts::LevelAndName(const HeroData& hero) {
    return Format("Lv.{0} {1}", hero.CurrentLevel, ReinforcedName(hero));
}

std::string HeroTexts::Story(const HeroSpec& spec) {
    return Specs().HeroDescLangSpec->FindByName(spec.UiDescriptionId);
}

} // namespace inn
