// A running engine whose content is the tables that a test writes:
//
//     Write("PropActorSpec_Data", "UniqueName,IsTrash\nMug,true\n");
//     PropActorSpecManager props("PropActorSpec_Data");
#pragma once

#include "tests/foundation/LogLines.h"
#include "tests/support/EngineFixture.h"

#include <string>
#include <string_view>
#include <vector>

namespace inn {

class TableFixture : public EngineFixture {
protected:
    TableFixture() : EngineFixture(Play::OwnContent) {}

    void Write(std::string_view table, std::string_view text) {
        Content.Write("tables/" + std::string(table) + ".csv", text);
    }
    // What was logged since the last call.
    std::vector<std::string> TakeLog() { return log.Take(); }

private:
    TestLog log;
};

} // namespace inn
