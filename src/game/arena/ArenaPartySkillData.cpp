#include "arena/ArenaPartySkillData.h"

#include "app/files/LocalFile.h"
#include "engine/records/Derive.h"

DESCRIBE(inn::ArenaPartySkillData);

namespace inn {

void ArenaPartySkillDataLocalStorage::Load(std::int64_t userId) {
    fileName = Format("arena_party_skill_data_{0}.dat", userId);
    data = ReadLocalFile<ByParty>(fileName).value_or(data);
}

void ArenaPartySkillDataLocalStorage::Set(const ArenaPartySkillData& newData) {
    data.Set(newData.PartyIndex, newData);
    WriteLocalFile(fileName, data);
}

void ArenaPartySkillDataLocalStorage::Remove(const ArenaPartySkillData& newData) {
    if (data.Remove(newData.PartyIndex))
        WriteLocalFile(fileName, data);
}

void ArenaPartySkillDataLocalStorage::RemoveAll() {
    data = Empty;
    WriteLocalFile(fileName, data);
}

} // namespace inn
