// What founding a guild and changing it have in common.
#pragma once

#include "engine/core/Component.h"
#include "engine/records/Text.h"
#include "engine/ui/Sprite.h"
#include "foundation/Names.h"

#include <functional>

namespace inn {

// Open to all, or by request: UI2/Window/Guild/JoinTypeChoice.
class GuildJoinTypeChoice : public Component {
public:
    Ref<Sprite> PublicSprite, PrivateSprite;

    void Choose(bool isPrivate);
    bool IsPrivate() const { return privateJoin; }
    void OnClicked_PublicJoin() { Choose(false); }
    void OnClicked_PrivateJoin() { Choose(true); }

private:
    bool privateJoin = false;
};

// Asks the server, and tells the player what speaks against the name.
void CheckGuildName(const Text& name, std::function<void()> whenFree);
void TellGuildNameIsFree();

} // namespace inn
