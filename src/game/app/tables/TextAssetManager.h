// The design tables that the server sent in place of the game's own. They lie as they came, enciphered, in a
// folder of their own among the saved files: "inn_tables/HeroSpec_Data.asset". The player may have a folder
// "tables" there.
//
// TableDownload brings them up to date on the title screen. After the login the server hands out their
// key, PreLoadAsset deciphers them, and from then on all tables are read from here, but for those that
// are always the game's own. One for each application object, which outlives its table managers.
#pragma once

#include "app/Notices.h"
#include "data/tables/TableTexts.h"
#include "engine/core/Routine.h"
#include "engine/platform/DataFolder.h"
#include "wire/Account.h"

#include <map>
#include <string>
#include <string_view>

namespace inn {

class TextAssetManager {
public:
    TextAssetManager(DataFolder& folder, Notices& notices);
    ~TextAssetManager();
    TextAssetManager(const TextAssetManager&) = delete;
    TextAssetManager& operator=(const TextAssetManager&) = delete;

    // --- As they came
    // What the server compares with its own.
    SpecCrcDataInfo Digests() const;
    bool IsStored(std::string_view table) const;
    bool Store(std::string_view table, std::string_view bytes);

    // --- Deciphered, eight in each frame
    void SetKey(Text key, Text vector);
    void ClearKey() { SetKey({}, {}); }
    // The count reaches its target when all can be read. One that cannot be is removed, so that the next
    // start downloads it again, and a notice leads there.
    Routine PreLoadAsset();
    int LoadTargetCount = 0;
    int LoadCurrentCount = 0;

    // Throws where the server never sent the table.
    TableText Load(std::string_view table) const;

private:
    std::vector<std::string> StoredTables() const;
    bool Decipher(const std::string& table);

    DataFolder& folder;
    Notices& notices;
    Text key, vector;                                    // between the login and the end of deciphering
    std::map<std::string, TableText, std::less<>> texts; // by names in small letters
};

} // namespace inn
