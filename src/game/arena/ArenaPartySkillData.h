// Which skills each saved party has in its two slots in the arena. It is kept on this device, in a file for
// each account that follows every change. Player().LocalStorage owns it.
#pragma once

#include "engine/records/List.h"
#include "engine/records/Map.h"
#include "foundation/Names.h"

#include <cstdint>
#include <string>

namespace inn {

struct ArenaPartySkillData {
    int PartyIndex = 0;
    List<std::int64_t> HeroInstanceIDList;
    List<int> SkillSlot1;
    List<int> SkillSlot2;
};

class ArenaPartySkillDataLocalStorage {
public:
    using ByParty = Map<int, ArenaPartySkillData>;

    void Load(std::int64_t userId); // before anything is changed
    const ByParty& GetDataList() const { return data; }

    void Set(const ArenaPartySkillData& newData);
    void Remove(const ArenaPartySkillData& newData); // that of its party
    void RemoveAll();

private:
    std::string fileName;
    ByParty data = Empty;
};

} // namespace inn
