/*
 * Enciphers the tables of a folder with a key kept in the store and serves them by name. The first
 * request reads the whole folder and the result stays in memory, so later changes to the files go
 * unseen by this object.
 */
#include "server/tables/TableFiles.h"

#include "data/tables/TableTexts.h"
#include "engine/records/Derive.h"
#include "foundation/codes/AESManager.h"
#include "foundation/codes/Digest.h"
#include "server/ReadFile.h"
#include "server/game/Sessions.h"

DESCRIBE(inn::server::TableFiles::TableKey);

namespace inn::server {

namespace {

// The edit belongs to the caller's transaction: a newly drawn key lasts only once that is
// committed.
TableFiles::TableKey KeptKey(Store& store) {
    auto& key = store.Edit<TableFiles::TableKey>("tables");
    if (key.Key.Size() != 32 || key.Vector.Size() != 16)
        key = {RandomText(32), RandomText(16)};
    return key;
}

} // namespace

TableFiles::TableFiles(std::filesystem::path folder, Store& store)
    : folder(std::move(folder)), key(KeptKey(store)) {}

const TableFiles::Files& TableFiles::Tables() {
    if (tables)
        return *tables;
    Files read;
    std::error_code noFolder;
    // With the error code, a folder that can't be opened gives an empty list instead of an
    // exception.
    for (const auto& entry : std::filesystem::directory_iterator(folder, noFolder)) {
        const std::string name = entry.path().stem();
        if (!entry.is_regular_file() || IsAlwaysOurs(name))
            continue;
        File file{.Bytes = AESManager::Encrypt(ReadFile(entry.path()), key.Key, key.Vector)};
        // Taken of the enciphered bytes, so a new key makes clients fetch unchanged tables again.
        file.Digest = MD5Text(file.Bytes);
        read.emplace(name, std::move(file));
    }
    return tables.emplace(std::move(read));
}

// Goes by the server's tables; names that only the client has are passed over.
List<Text> TableFiles::DifferentFrom(const SpecCrcDataInfo& client) {
    List<Text> names = engine::Empty;
    for (const auto& [name, file] : Tables()) {
        const SpecCrcInfo* const stored = client.SpecCrcMap.Find(name);
        if (!stored || stored->MD5Value != file.Digest)
            names.Add(name);
    }
    return names;
}

std::optional<std::string> TableFiles::Find(std::string_view table) {
    const auto found = Tables().find(table);
    return found == Tables().end() ? std::nullopt : std::optional(found->second.Bytes);
}

} // namespace inn::server
