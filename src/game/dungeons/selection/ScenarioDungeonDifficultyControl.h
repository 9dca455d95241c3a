// The three buttons that switch a dungeon's stage list. A difficulty whose first stage is closed is grey, and
// says so when it is pressed.
#pragma once

#include "engine/core/Bind.h"
#include "engine/ui/Sprite.h"
#include "foundation/Names.h"
#include "wire/types/Levels.h"

namespace inn {

struct ScenarioDungeonStageSpec;

class ScenarioDungeonDifficultyControl : public Component {
public:
    Ref<Sprite> EasySprite, NormalSprite, HardSprite;
    Event<> OnDifficultyChanged;

    void Init(const ScenarioDungeonStageSpec& spec); // selects that stage's
    DifficultyType SelectedDifficulty() const { return selected; }

    void OnEasyButtonClicked() { Select(DifficultyType::Easy); }
    void OnNormalButtonClicked() { Select(DifficultyType::Normal); }
    void OnHardButtonClicked() { Select(DifficultyType::Hard); }

private:
    void Select(DifficultyType difficulty);
    bool IsOpen(DifficultyType difficulty) const;
    void SetButtonSprite(Sprite& button, DifficultyType difficulty) const;

    DifficultyType selected = DifficultyType::VeryEasy;
    int dungeonIndex = 0;
};

} // namespace inn
