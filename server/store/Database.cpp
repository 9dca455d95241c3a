#include "server/store/Database.h"

#include <fcntl.h>
#include <sqlite3.h>
#include <unistd.h>

#include <initializer_list>

namespace inn::server {

namespace {

// One SQL statement with its parameters, which outlive it.
class Statement {
public:
    Statement(sqlite3* connection, const char* sql, std::initializer_list<std::string_view> parameters = {})
        : connection(connection) {
        sqlite3_stmt* made = nullptr;
        Check(sqlite3_prepare_v2(connection, sql, -1, &made, nullptr));
        statement.reset(made);
        int place = 0;
        for (const std::string_view text : parameters)
            Check(sqlite3_bind_text64(made, ++place, text.data(), text.size(), SQLITE_STATIC, SQLITE_UTF8));
    }

    // Runs it up to its next row. False at its end.
    bool Step() { return Check(sqlite3_step(statement.get())) == SQLITE_ROW; }

    int Number(int column) const { return sqlite3_column_int(statement.get(), column); }
    std::string Text(int column) const {
        const auto* const bytes = static_cast<const char*>(sqlite3_column_blob(statement.get(), column));
        return {bytes, bytes + sqlite3_column_bytes(statement.get(), column)};
    }

private:
    int Check(int result) const {
        if (result != SQLITE_OK && result != SQLITE_ROW && result != SQLITE_DONE)
            throw DatabaseError(result == SQLITE_BUSY ? "another server is using it"
                                                      : sqlite3_errmsg(connection));
        return result;
    }

    sqlite3* connection;
    std::unique_ptr<sqlite3_stmt, int (*)(sqlite3_stmt*)> statement{nullptr, &sqlite3_finalize};
};

// For its owner's eyes only. SQLite gives its log the same rights.
void MakePrivateFile(const std::filesystem::path& file) {
    std::filesystem::create_directories(file.parent_path());
    if (const int made = open(file.c_str(), O_CREAT | O_EXCL | O_WRONLY | O_CLOEXEC, 0600); made >= 0)
        close(made);
}

} // namespace

Database::Database(const std::filesystem::path& folder) : connection(nullptr, &sqlite3_close) {
    if (folder.empty()) {
        Open(":memory:");
        return;
    }
    const std::filesystem::path file = std::filesystem::absolute(folder / FileName);
    try {
        MakePrivateFile(file);
        Open(file);
    } catch (const std::runtime_error& error) {
        throw DatabaseError("Can't open " + file.string() + ": " + error.what() + ".");
    }
}

void Database::Open(const std::string& file) {
    sqlite3* opened = nullptr;
    const int result = sqlite3_open_v2(file.c_str(), &opened, SQLITE_OPEN_READWRITE, nullptr);
    connection.reset(opened);
    if (result != SQLITE_OK)
        throw DatabaseError(sqlite3_errstr(result));
    Execute("PRAGMA locking_mode = EXCLUSIVE");
    Execute("PRAGMA page_size = 16384"); // an account is one long text
    Execute("PRAGMA journal_mode = WAL");
    // A commit outlives the process. A power cut may take the last ones, but leaves the file sound.
    Execute("PRAGMA synchronous = NORMAL");

    Execute("BEGIN EXCLUSIVE");
    const int version = [&] {
        Statement query(opened, "PRAGMA user_version");
        query.Step();
        return query.Number(0);
    }();
    if (version > Version)
        throw DatabaseError("a newer server has written it, as version " + std::to_string(version));
    if (version == 0) {
        Execute("CREATE TABLE documents (collection TEXT NOT NULL, key TEXT NOT NULL, json TEXT NOT NULL,"
                " PRIMARY KEY (collection, key))");
        Execute("PRAGMA user_version = " + std::to_string(Version));
    }
    Execute("COMMIT");
}

void Database::Execute(const std::string& sql) {
    for (Statement statement(connection.get(), sql.c_str()); statement.Step();) {
    }
}

std::vector<std::string> Database::Keys(std::string_view collection) {
    std::vector<std::string> keys;
    Statement query(connection.get(), "SELECT key FROM documents WHERE collection = ?", {collection});
    while (query.Step())
        keys.push_back(query.Text(0));
    return keys;
}

std::string Database::Read(std::string_view collection, std::string_view key) {
    Statement query(connection.get(), "SELECT json FROM documents WHERE collection = ? AND key = ?",
                    {collection, key});
    return query.Step() ? query.Text(0) : "";
}

void Database::Write(std::span<const Row> rows) {
    constexpr const char* put =
        "INSERT INTO documents VALUES (?1, ?2, ?3) ON CONFLICT DO UPDATE SET json = ?3";
    constexpr const char* remove = "DELETE FROM documents WHERE collection = ? AND key = ?";
    try {
        Execute("BEGIN");
        for (const Row& row : rows) {
            if (row.Json)
                Statement(connection.get(), put, {row.Collection, row.Key, *row.Json}).Step();
            else
                Statement(connection.get(), remove, {row.Collection, row.Key}).Step();
        }
        Execute("COMMIT");
    } catch (...) {
        // Fails, and may, where the error has ended the transaction already.
        sqlite3_exec(connection.get(), "ROLLBACK", nullptr, nullptr, nullptr);
        throw;
    }
}

} // namespace inn::server
