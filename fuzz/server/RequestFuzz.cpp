// Requests as anybody may send them: to each path, before a login and after it.
#include "engine/core/Log.h"
#include "engine/records/Json.h"
#include "engine/records/JsonValue.h"
#include "net/SignedToken.h"
#include "server/Server.h"
#include "server/chat/ChatServer.h"
#include "server/game/GameServer.h"
#include "server/game/Routes.h"

using namespace inn;
using namespace inn::server;

namespace {

// A server with a player who is signed in.
struct Signed {
    // Silences the reports, then logs one player in and keeps the session, from which the signed
    // requests below take their account, index and key.
    Signed() {
        engine::SetReportListener([](auto...) {});
        const Reply reply = Game.Answer(
            {.Path = "/auth/login", .PacketIndex = "0", .Body = R"({"Content":{"AccessToken":"x"}})"});
        Session = JsonValue::Parse(reply.Body)["ReturnValue"].As<AuthLoginToClient>();
    }

    // Declared before the chat server, whose callback looks members up in it. The callback holds
    // this object's address, so a Signed must stay where it was built.
    GameServer Game{ServerSettings{}};
    ChatServer Chat{[this](const std::string& id) { return Game.FindMember(id); }};
    AuthLoginToClient Session;
    // Raised before each signed request, so their packet indices run 1, 2, 3 and so on, after the
    // 0 of the login.
    int Count = 0;
};

} // namespace

extern "C" int LLVMFuzzerTestOneInput(const char* data, std::size_t size) {
    // Built at the first input and kept for the whole process, so what one input changes is still
    // there for the next.
    static Signed server;
    static const std::vector<std::string_view> paths = Routes::Paths();
    // The first byte picks the path, the second the kind of request, and the rest is the body,
    // which may be empty.
    if (size < 2)
        return 0;
    const std::string path(paths[static_cast<unsigned char>(data[0]) % paths.size()]);
    const std::string body(data + 2, size - 2);
    if (path == "/auth/login" || path == "/account/create")
        return 0; // each would leave another account
    switch (data[1] % 4) {
    case 0: server.Game.Answer({.Path = path, .PacketIndex = "0", .Body = body}); break;
    case 1:
        server.Game.Answer({.Path = path, .AccountId = body, .SessionIndex = body, .PacketIndex = body});
        break;
    // Signed with the session's own key, so that the body gets past the signature and reaches the
    // code behind it.
    case 2:
        server.Game.Answer(
            {.Path = path,
             .AccountId = server.Session.AccountID,
             .SessionIndex = std::to_string(server.Session.SessionIndex),
             .PacketIndex = std::to_string(++server.Count),
             .Body = MakeSignedToken(R"({"Content":)" + body + "}", server.Session.apikey.Value())});
        break;
    // Takes remainder 3 and, where char is signed, the negative remainders too, such as -1 for the
    // byte 255.
    default:
        server.Chat.Answer({.Path = "/ChatServer/Implementation/Services/AuthService/Login", .Body = body});
    }
    return 0;
}
