// A fixture with the game's tunable numbers, 3 and 1.5 unless a test says otherwise:
//
//     ReadConstants("HeroMinLevel,int,1\nLaborTimeMinFactor,float,0.5\n");
#pragma once

#include "data/constants/VornhollowConstantSpecManager.h"
#include "data/constants/VornhollowConstants.h"
#include "engine/records/Describe.h"
#include "engine/resources/Resources.h"
#include "tests/data/TableFixture.h"

#include <string>
#include <string_view>

namespace inn {

class ConstantsFixture : public TableFixture {
protected:
    // Writes a default row for each field of TunableNumbers except the one named by without, then
    // the given rows. A given row thus follows the default of the same name, and its value is the
    // one that holds.
    void ReadConstants(std::string_view rows, std::string_view without = "") {
        std::string table = "UniqueName,Type,DefaultValue\n";
        for (const FieldInfo& field : RecordOf<TunableNumbers>().Fields()) {
            if (field.Name != without)
                table += Format("{0},{1}\n", field.Name,
                                field.Type->Kind == TypeKind::Int ? "int,3" : "float,1.5");
        }
        Write("VornhollowConstants_Data", table + std::string(rows));
        Files().ReleaseUnused();
        // A temporary is enough, as what it reads stays in VornhollowConstants.
        VornhollowConstantSpecManager("VornhollowConstants_Data");
    }
};

} // namespace inn
