// The server's one file: JSON documents by collection and key, in SQLite.
//
// It is locked for as long as this lives. One thread uses it at a time.
#pragma once

#include <filesystem>
#include <memory>
#include <optional>
#include <span>
#include <stdexcept>
#include <string>
#include <string_view>
#include <vector>

struct sqlite3;

namespace inn::server {

class DatabaseError : public std::runtime_error {
public:
    using std::runtime_error::runtime_error;
};

class Database {
public:
    static constexpr std::string_view FileName = "server.sqlite";
    // Raised when documents change so that an older server would misread them.
    static constexpr int Version = 1;

    struct Row {
        std::string_view Collection;
        std::string Key;
        std::optional<std::string> Json; // none: it is removed
    };

    // Makes folder and file where they are missing; without a folder, all stays in memory. Throws where
    // another server has the file, or a newer one has written it.
    explicit Database(const std::filesystem::path& folder);

    std::vector<std::string> Keys(std::string_view collection);
    std::string Read(std::string_view collection, std::string_view key); // one that is there
    // All of them, in the file when it returns; or it throws, and none.
    void Write(std::span<const Row> rows);

private:
    void Open(const std::string& file);
    void Execute(const std::string& sql);

    std::unique_ptr<sqlite3, int (*)(sqlite3*)> connection;
};

} // namespace inn::server
