#include "ui/texts/DifficultyUIColorProcedure.h"

#include "data/SpecManagers.h"
#include "data/texts/LangSpecManager.h"
#include "ui/texts/BBCodeProcedure.h"

#include <array>

namespace inn {

std::string DifficultyUIColorProcedure::GetColoredMessageByDifficulty(DifficultyType difficulty) {
    constexpr std::array<std::string_view, 5> codes{"[6692FF]", "[32FF00]", "[FFD100]", "[FF0000]",
                                                    "[D800FF]"};
    const std::string name = Specs().DifficultyLang->FindByName(ToText(difficulty));
    const auto place = static_cast<std::size_t>(difficulty);
    return BBCodeProcedure::SetBBCode(place < codes.size() ? codes[place] : "", name);
}

} // namespace inn
