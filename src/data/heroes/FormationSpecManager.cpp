/*
 * Gathers the numbered columns of each formation into lists as it is constructed, so that later
 * lookups can go by index.
 */
#include "data/heroes/FormationSpecManager.h"

namespace inn {

FormationSpecManager::FormationSpecManager(std::string_view table) : specs(table) {
    // The rows are changed in place, because byID has already been built over them when this body
    // runs.
    for (FormationSpec& one : specs.Rows()) {
        one.PositionNumbers = {one.PositionNumber1, one.PositionNumber2, one.PositionNumber3,
                               one.PositionNumber4, one.PositionNumber5};
        one.PassiveSkillIDs = {one.Passive1, one.Passive2};
    }
}

int FormationSpecManager::GetFormationPosition(const FormationSpec& formation, int partyIndex) {
    const auto& positions = formation.PositionNumbers;
    // With five positions, 0 to 4 are valid; -1 and 5 both give -1.
    return partyIndex >= 0 && partyIndex < std::ssize(positions) ? positions[partyIndex] : -1;
}

std::vector<int> FormationSpecManager::GetAllFirstFormationID() const {
    std::vector<int> ids;
    for (const FormationSpec& formation : specs.Rows()) {
        if (formation.Lv == 1)
            ids.push_back(formation.UniqueID);
    }
    return ids;
}

} // namespace inn
