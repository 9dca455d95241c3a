// The connection to the game server, for as long as the application object lives, and the policy for
// all failures that no feature handles itself: which the player hears of, which are tried again, and
// when the session is given up.
//
// A restart makes a new one. No answer's callback may destroy it.
#pragma once

#include "app/Notices.h"
#include "net/NetworkAPI.h"
#include "net/RawClient.h"
#include "wire/types/Items.h"

#include <string>
#include <string_view>

namespace inn {

// What the connection asks of the application around it.
class NetworkHost : public Notices {
public:
    // In pairs, counted by the window stack.
    virtual void PushLoadingIndicator() = 0;
    virtual void PopLoadingIndicator() = 0;

    // An interface message in the player's language, by its key.
    virtual std::string Message(std::string_view key) const = 0;

    // Replaces what the client thinks the player owns.
    virtual void RefreshInventory(InventoryType type, const InventoryRefreshResultInfo& inventory) = 0;
    // The account has no key any more, and no stamina comes in by time.
    virtual void OnSessionClosed() = 0;
    // The two ends, both with an error: the server wants no more of this session, or cannot be understood.
    virtual void TerminateApplication(ServerFailureType reason) = 0;
    virtual void ExitSystemByInconsistency(std::string_view reason) = 0;
};

class NetworkEnvironment : public Notices {
    RawClient rawClient; // before the services, which ask through it

public:
    // The server as its setting names it.
    NetworkEnvironment(std::string_view serverUrl, const VersionInfo& version, Http& http, NetworkHost& host);

    inn::NetworkAPI NetworkAPI{rawClient};

    void ShowNotice(const std::string& message, Button button) override;

private:
    void OnSuccessResponse(int sentIndex, const HttpHeaders& header);
    FailoverActions DefaultFailOver(ServerFailureType failureType);
    void CloseSession();

    NetworkHost& host;
    int currentRetryCount = 0; // of all requests together, since the last answer
};

} // namespace inn
