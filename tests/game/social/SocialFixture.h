// The game, and a second player on the same server who speaks to it without windows.
#pragma once

#include "app/account/PlayerData.h"
#include "data/texts/ConstString.h"
#include "engine/ui/TextInput.h"
#include "tests/game/support/GameFixture.h"
#include "tests/server/support/TestClient.h"

namespace inn {

class SocialFixture : public GameFixture {
protected:
    void MeetHans() {
        hans.Login("hans");
        hansId = hans.UserId();
        server.EditAccount(hansId, [](server::Account& account) { account.Info.name = "Hans"; });
    }
    void Write(const char* field, std::string_view text) {
        Find<TextInput>(field).Value.clear();
        Tap(field);
        Type({}, text);
    }
    // Reads the dialog on top, and confirms it.
    std::string Confirm() {
        const std::string message = Message();
        GameFixture::Confirm();
        return message;
    }

    server::TestClient hans{server};
    std::int64_t hansId = 0;
};

} // namespace inn
