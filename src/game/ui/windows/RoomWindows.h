// What the windows of the inn's rooms share: their title, and the dots on their tabs.
#pragma once

#include "engine/core/Ref.h"
#include "foundation/Names.h"
#include "ui/menu/MainMenu.h"
#include "wire/types/Quests.h"

#include <functional>
#include <string>
#include <string_view>
#include <vector>

namespace inn {

class LayerTabController;
struct LevelData;

std::string FloorTitle(const LevelData& floor); // the name of its level, and its own

// The dots on a window's tabs. They follow the main menu for as long as this lives.
class TabBadges {
public:
    struct Goal {
        std::string_view Work; // as quests name it
        int Tab = 0;
    };

    // Green on these tabs, while the room's menu item says that a work has finished.
    void FollowFinishedWork(LayerTabController& tabs, MenuItemType room, std::vector<int> tabIndexes);
    // Red on those whose work the main quest asks for, until it is cleared.
    void FollowMainQuest(LayerTabController& tabs, PubRareRequestMissionType type, std::vector<Goal> goals);
    template <class... Args>
    void Hear(Event<Args...> MainMenu::* event, std::type_identity_t<std::function<void(Args...)>> handler) {
        MainMenu& menu = Menu();
        const auto token = menu.*event += std::move(handler);
        releases.push_back([menu = Ref(menu), event, token] {
            if (menu)
                (*menu.*event).Remove(token);
        });
    }

    TabBadges() = default;
    TabBadges(const TabBadges&) = delete;
    TabBadges& operator=(const TabBadges&) = delete;
    ~TabBadges();

private:
    static MainMenu& Menu();

    std::vector<std::function<void()>> releases;
};

} // namespace inn
