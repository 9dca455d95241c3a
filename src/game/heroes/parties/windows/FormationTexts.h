// What windows say about a party without a name, about its formation and about the item that it takes along.
#pragma once

#include <string>

namespace inn {

struct FormationSpec;
struct ItemGenBaseSpec;

std::string DefaultPartyName(int index); // "Party #1" for the first

std::string FormationName(const FormationSpec& spec);
std::string FormationTitle(const FormationSpec& spec); // "Lv.3 Wedge"

// Its two passive skills, a line for each.
struct FormationBuffStringMaker {
    static std::string GetFormationBuffString(const FormationSpec& spec) {
        return GetFormationBuffStringForReinforce(spec, true);
    }
    static std::string GetFormationBuffStringForReinforce(const FormationSpec& spec, bool isBlue);
};

struct HelpItemStringMaker {
    // For null, the invitation to pick one. Throws for a combat potion that does not raise all five values
    // alike.
    static std::string HelpItemDescription(const ItemGenBaseSpec* spec, bool isMultiLine = false);
};

} // namespace inn
