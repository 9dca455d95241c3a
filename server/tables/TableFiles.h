// The design tables as clients download them: enciphered, each with its digest.
//
// Key and vector are drawn once and kept beside the accounts, so that a table that stays the same is
// never sent again. Tables that clients never take from the server are not among them.
#pragma once

#include "server/store/Store.h"
#include "wire/Account.h"

#include <filesystem>
#include <map>
#include <optional>
#include <string>
#include <string_view>

namespace inn::server {

class TableFiles {
public:
    TableFiles(std::filesystem::path folder, Store& store);

    // The names of those that this client lacks or has otherwise.
    List<Text> DifferentFrom(const SpecCrcDataInfo& client);
    // The bytes, or none for any other name.
    std::optional<std::string> Find(std::string_view table);
    // Key, then vector: what a client needs to read them.
    List<Text> Key() const { return {key.Key, key.Vector}; }

    struct TableKey {
        static constexpr std::string_view Collection = "keys";
        Text Key;
        Text Vector;
    };

private:
    struct File {
        std::string Bytes;
        std::string Digest;
    };
    using Files = std::map<std::string, File, std::less<>>;
    const Files& Tables();

    std::filesystem::path folder;
    TableKey key;
    std::optional<Files> tables; // read when the first client asks
};

} // namespace inn::server
