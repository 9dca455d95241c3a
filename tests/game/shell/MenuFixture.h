// A dialog fixture with the game's own menu.
#pragma once

#include "app/GlobalObjectHolder.h"
#include "data/SpecOrder.h"
#include "shell/menu/MenuControl.h"
#include "tests/game/ui/DialogFixture.h"

#include <gmock/gmock.h>

namespace inn {

class MenuFixture : public DialogFixture {
protected:
    MenuFixture() {
        for (const int group : {SpecStep::BeforeDownload, 5, 14}) // tips, the menu's texts and its tables
            CreateSpecManagers(specs, group);
        scene.InnBottomMenu = engine.FindComponent<MenuControl>(Search::All);
    }

    MenuControl& Menu() const { return *As<MenuControl>(*SceneObjects().InnBottomMenu); }
};

} // namespace inn
