#include "tests/server/support/ServerHome.h"

#include "data/constants/VornhollowConstants.h"
#include "engine/records/Describe.h"
#include "foundation/Names.h"

namespace inn::server {

ServerHome::ServerHome() {
    // Heroes and items would need their tables.
    Write("server/accounts.json",
          R"({"veteran": {"Info": {"level": 20, "stamina": 49, "gold": 500000, "gem": 2000}}})");
}

void ServerHome::WriteNumbers(const std::map<std::string, int>& numbers) const {
    std::string table = "UniqueName,Type,DefaultValue\n";
    for (const FieldInfo& field : RecordOf<TunableNumbers>().Fields()) {
        const std::string name(field.Name);
        const auto given = numbers.find(name);
        table += name + (field.Type->Kind == TypeKind::Float ? ",float," : ",int,") +
                 std::to_string(given == numbers.end() ? 1 : given->second) + "\n";
    }
    Write("content/tables/VornhollowConstants_Data.txt", table);
}

} // namespace inn::server
