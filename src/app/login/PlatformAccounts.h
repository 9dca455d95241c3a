// Where the token comes from that opens a player's account: from the game sign-in, or, for a guest, from
// this device.
//
// Whoever has the token has the account. It is never shown or logged, and its file is its owner's alone.
#pragma once

#include "foundation/Names.h"
#include "wire/types/Accounts.h"

#include <functional>
#include <optional>
#include <string>
#include <string_view>

namespace inn {

struct PlatformAccountInfo; // wire/Account.h

// The token is empty where nobody is signed in.
using PlatformAccountCallback = std::function<void(const PlatformAccountInfo& info)>;

class IPlatformAccountAPI {
public:
    virtual ~IPlatformAccountAPI() = default;
    virtual void Login(PlatformTypes platform, const PlatformAccountCallback& callback) = 0;
    virtual void Logout() = 0;
};

class GoogleAccountAPI : public IPlatformAccountAPI {
public:
    void Login(PlatformTypes platform, const PlatformAccountCallback& callback) override;
    void Logout() override;
};

class LocalAccountAPI : public IPlatformAccountAPI {
public:
    void Login(PlatformTypes platform, const PlatformAccountCallback& callback) override;
    void Logout() override; // the next guest is another one

    // The kept one, or else a new one, which is kept.
    static std::string GenAccessToken();
    static std::optional<std::string> TryLoadLocalAccessToken();
    static void SaveLocalAccessToken(std::string_view accessToken);
};

} // namespace inn
