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

TableFiles::TableKey KeptKey(Store& store) {
    auto& key = store.Edit<TableFiles::TableKey>("tables");
    if (key.Key.Size() != 32 || key.Vector.Size() != 16)
        key = {RandomText(32), RandomText(16)};
    return key;
}

} // namespace

TableFiles::TableFiles(const std::filesystem::path& folder, Store& store) : key(KeptKey(store)) {
    if (!std::filesystem::is_directory(folder))
        return;
    for (const auto& entry : std::filesystem::directory_iterator(folder)) {
        const std::string name = entry.path().stem();
        if (!entry.is_regular_file() || IsAlwaysOurs(name))
            continue;
        File file{.Bytes = AESManager::Encrypt(ReadFile(entry.path()), key.Key, key.Vector)};
        file.Digest = MD5Text(file.Bytes);
        tables.emplace(name, std::move(file));
    }
}

List<Text> TableFiles::DifferentFrom(const SpecCrcDataInfo& client) const {
    List<Text> names = engine::Empty;
    for (const auto& [name, file] : tables) {
        const SpecCrcInfo* const stored = client.SpecCrcMap.Find(name);
        if (!stored || stored->MD5Value != file.Digest)
            names.Add(name);
    }
    return names;
}

std::optional<std::string> TableFiles::Find(std::string_view table) const {
    const auto found = tables.find(table);
    return found == tables.end() ? std::nullopt : std::optional(found->second.Bytes);
}

} // namespace inn::server
