// Which heroes, items, quests and dungeons the player has not looked at yet. Their marks survive a
// restart: each kind has a file for each account, which follows every change.
#pragma once

#include "app/files/LocalFile.h"
#include "arena/ArenaPartySkillData.h"
#include "engine/core/Bind.h"
#include "engine/records/List.h"
#include "engine/records/Text.h"
#include "foundation/text/Format.h"

#include <cstdint>
#include <string>
#include <string_view>
#include <utility>

namespace inn {

template <class T> class NewMarkStorage {
public:
    // The name's {0} becomes the account's user id.
    explicit NewMarkStorage(std::string_view nameFormat) : nameFormat(nameFormat) {}

    // What shows the marks listens here, and calls RaiseAll once for those that are there already.
    Event<T> Added;
    Event<T> OnRemoveNewItem; // one by one only
    Event<> Emptied;
    void RaiseAll() const {
        for (const T& id : newIds.Copy())
            Added(id);
    }

    // To be called before anything is added.
    void Load(std::int64_t userId) {
        fileName = Format(nameFormat, userId);
        newIds = ReadLocalFile<List<T>>(fileName).value_or(Empty);
    }

    bool Has(const T& id) const { return newIds.Contains(id); }
    const List<T>& GetDataList() const { return newIds; }

    void Add(const T& id) {
        if (Has(id))
            return;
        newIds.Add(id);
        Write();
        Added(id);
    }
    void Remove(const T& id) {
        if (!newIds.Remove(id))
            return;
        Write();
        OnRemoveNewItem(id);
        if (newIds.IsEmpty())
            Emptied();
    }
    void RemoveAll() {
        newIds.Clear();
        Write();
        Emptied();
    }

private:
    void Write() const { WriteLocalFile(fileName, newIds); }

    std::string_view nameFormat;
    std::string fileName;
    List<T> newIds = Empty;
};

struct LocalStorageDataManager {
    NewMarkStorage<std::int64_t> NewHeroStroage{"new_hero_{0}.dat"};
    NewMarkStorage<std::int64_t> NewEquipmentStorage{"new_equip_{0}.dat"};
    NewMarkStorage<int> NewQuestStorage{"new_Quest_{0}.dat"};
    NewMarkStorage<Text> NewSpecialDungeonStorage{"new_special_dungeon_{0}.dat"};
    ArenaPartySkillDataLocalStorage ArenaPartySkillDataStorage;

    void Load(std::int64_t userId);
};

// --- Not used by the game yet

// Which terms were agreed to on this device, whoever plays.
struct PolicyAgreementStorage : NewMarkStorage<bool> {
    PolicyAgreementStorage();
};

} // namespace inn
