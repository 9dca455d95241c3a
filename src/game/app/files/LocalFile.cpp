/*
 * Keeps values as JSON files in the platform's data folder, and clears those that belong to the
 * game. Reading turns a missing or damaged file into false, so callers need only one fallback.
 * Clearing goes by the list of names, so a new kind of file must be entered there or it outlives
 * the account.
 */
#include "app/files/LocalFile.h"

#include "engine/core/Engine.h"
#include "engine/platform/DataFolder.h"
#include "foundation/log/LoggerYelt.h"
#include "foundation/text/JsonSerializer.h"

#include <algorithm>

namespace inn {

static DataFolder& Folder() { return *Engine::Current().Platform().Data; }

// How the names of all local files begin; an account's number may follow.
constexpr std::string_view ownNames[] = {"accesstoken_dev",      "arena_party_skill_data_",
                                         "can_clear_",           "level_up_",
                                         "local_setting",        "new_Quest_",
                                         "new_equip_",           "new_hero_",
                                         "new_special_dungeon_", "otherway",
                                         "policyagreement"};

bool ReadLocalFile(std::string_view name, const TypeInfo& type, void* value) {
    const auto text = Folder().Read(name);
    if (!text)
        return false;
    // After a failure the value may be half filled: the template in the header drops it.
    try {
        ReadJson(type, value, JsonSerializer::Deserialize(*text));
        return true;
    } catch (const std::exception& error) {
        LoggerYelt::Warning("{0} is damaged and counts as absent: {1}", name, error.what());
        return false;
    }
}

void WriteLocalFile(std::string_view name, const TypeInfo& type, const void* value) {
    Folder().Write(name, WriteJson(type, value));
}

void RemoveLocalFiles() {
    for (const std::string& file : Folder().List())
        if (std::ranges::any_of(ownNames, [&](std::string_view own) {
                // For new_Quest_7.dat the search starts behind new_Quest_, skips the 7 and leaves
                // .dat, which matches; new_Quest_7.dat.bak does not. A name of nothing but digits
                // there gives npos, which must be ruled out before substr.
                const auto ending = file.find_first_not_of("0123456789", own.size());
                return file.starts_with(own) && ending != file.npos && file.substr(ending) == ".dat";
            }))
            Folder().Remove(file);
}

void SaveProcedure::WriteDebugFile(std::string_view name, std::string_view msg) {
    Engine::Current().Platform().Data->Write(name, std::string(msg) + "\n");
}

} // namespace inn
