// The local game and chat server: one process, or one object of a test.
//
//     Server server({.Save = folder});
//     server.Refuse("/account/retrieve", ServerFailureType::SessionExpired);
//     client.Connect(server.Address());
//
// It listens from its making to its end. It reads the same device clock as everything else in its
// process. Requests are bounded in size, nesting and time; whatever does not fit is refused.
#pragma once

#include "wire/types/Failures.h"

#include <cstdint>
#include <filesystem>
#include <functional>
#include <memory>
#include <string>

namespace engine {
class ManualClock;
}

namespace inn::server {

struct Account;
struct World;

struct ServerSettings {
    std::string Host = "127.0.0.1";       // nobody else's business, unless told otherwise
    int Port = 0;                         // 0: any free one
    std::filesystem::path Save;           // the store's folder; without one, all lasts as long as this
    std::filesystem::path Home = ".";     // the repository: content and templates are read from it
    std::string NewAccount = "veteran";   // or "new", who begins with the tutorials
    engine::ManualClock* Clock = nullptr; // set by each request of a client that doesn't wait for its own
    double Patience = 10;     // seconds for a whole request to arrive, and for its answer to be taken
    bool IsAudited = false;   // for tests: a request fails where a record has changed without being edited
    bool HasTrueLuck = false; // or else an account's dice start from its user id, the same in every run
};

class Server {
public:
    // Throws where the port or the save folder is taken, or the files are missing.
    explicit Server(const ServerSettings& settings = {});
    ~Server();

    int Port() const;
    std::string Address() const; // "http://127.0.0.1:7780", for the game and for the chat

    // For tests: what befalls the next request to a path. Several for one path take their turns.
    void Refuse(const std::string& path, ServerFailureType reason);
    void Delay(const std::string& path, double seconds); // the answer is there, but comes so much later
    void Cut(const std::string& path);                   // the answer is lost on its way
    // Forgets who is signed in, as a restart does.
    void EndSessions();

    // For tests: the stored accounts, between two requests. An unknown user id throws.
    void OnNewAccount(std::function<void(Account&)> change);
    void EditAccount(std::int64_t userId, const std::function<void(Account&)>& change);
    Account StoredAccount(std::int64_t userId); // shares nothing with the server's
    // The same for all else that is stored. What the work throws comes out, and nothing has changed.
    void Transact(const std::function<void(World&)>& work);

private:
    struct Parts;
    std::unique_ptr<Parts> parts;
};

} // namespace inn::server
