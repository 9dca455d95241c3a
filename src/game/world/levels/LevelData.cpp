#include "world/levels/LevelData.h"

namespace inn {

ScreenType LevelData::ScreenType() const {
    return IsScenarioDungeonLevel() || IsBattleDungeonLevel() ? ScreenType::ScenarioDungeon : ScreenType::Inn;
}

bool LevelData::IsMyScreen(inn::ScreenType screen) const {
    switch (screen) {
    case ScreenType::ScenarioDungeon: return IsScenarioDungeonLevel() || IsBattleDungeonLevel();
    case ScreenType::Inn: return IsInnLevel() || IsHuntingDungeonLevel();
    default: return false;
    }
}

} // namespace inn
