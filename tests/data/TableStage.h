// A running engine whose content is the tables that a test writes:
//
//     Write("PropActorSpec_Data", "UniqueName,IsTrash\nMug,true\n");
//     PropActorSpecManager props("PropActorSpec_Data");
#pragma once

#include "data/constants/VornhollowConstantSpecManager.h"
#include "data/constants/VornhollowConstants.h"
#include "engine/records/Describe.h"
#include "engine/resources/Resources.h"
#include "tests/foundation/LogLines.h"
#include "tests/stage/Stage.h"

#include <string>
#include <string_view>
#include <vector>

namespace inn {

class TableStage : public Stage {
protected:
    TableStage() : Stage(Play::OwnContent) {}

    void Write(std::string_view table, std::string_view text) {
        Content.Write("tables/" + std::string(table) + ".csv", text);
    }
    // Fills VornhollowConstants: all numbers are 3 or 1.5, but for those of the given rows.
    void ReadConstants(std::string_view rows, std::string_view without = "") {
        std::string table = "UniqueName,Type,DefaultValue\n";
        for (const FieldInfo& field : RecordOf<TunableNumbers>().Fields()) {
            if (field.Name != without)
                table += Format("{0},{1}\n", field.Name,
                                field.Type->Kind == TypeKind::Int ? "int,3" : "float,1.5");
        }
        Write("VornhollowConstants_Data", table + std::string(rows));
        Files().ReleaseUnused();
        VornhollowConstantSpecManager("VornhollowConstants_Data");
    }
    // What was logged since the last call.
    std::vector<std::string> TakeLog() { return log.Take(); }

private:
    TestLog log;
};

} // namespace inn
