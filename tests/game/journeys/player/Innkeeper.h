// A sensible player of the main quest line, who has only what the game hands out: nothing is seeded, no
// monster is struck dead, and no gem is spent on waiting. They read each goal from the tables, and learn what
// they have from the client.
//
//     FollowTutorials();
//     while (CurrentQuest())
//         PlayQuest();
//
// Quests.cpp has the goals, Battles.cpp the fights, and Chores.cpp what is done between them.
#pragma once

#include "data/quests/QuestGoals.h"
#include "tests/game/journeys/player/Hands.h"

#include <memory>

namespace inn {

class HeroActor;
class HeroData;
class ItemInstance;
struct LevelData;
struct MaterialColumns;
struct RecipeSpec;
struct ScenarioDungeonStageSpec;
struct StageSpec;

class Innkeeper : public Hands {
protected:
    using Hero = std::shared_ptr<HeroData>;
    using Item = std::shared_ptr<ItemInstance>;

    Innkeeper();

    static const MainQuestSpec* CurrentQuest(); // null after the last
    void PlayQuest();                           // from its offer to its reward

    static std::vector<Hero> Fighters(); // the strongest of each class

    int battles = 0, defeats = 0;
    int repeats = 0; // battles that no quest has asked for

private:
    static int Owned(int item);

    // --- Quests
    void Accept(const MainQuestSpec& quest);
    void Pursue(const MainQuestSpec& quest);
    void Do(const PubActingRequestSpec& deed);
    void Bring(const std::vector<ItemNeed>& needs);
    void Gather(const std::vector<ItemNeed>& needs);
    void Gather(const MaterialColumns& costs);
    void Produce(const char* room, const RecipeSpec& recipe);
    void ChooseWorkers();
    void AwaitWork(); // before its row, and collects it
    void Explore(int spot);
    void Sleep();
    void Train();
    void Craft();
    void Modify();
    void RaiseFloor(LevelType floor);
    void PutUpAnotherSign();
    void FaceEmergency(const PubPlayingRequestSpec& emergency);
    void LookAt(const std::shared_ptr<LevelData>& room);
    void PumpBellows();
    void Chase(std::vector<Ref<HeroActor>> actors);

    // --- Battles
    void ClearWayTo(const StageSpec& goal); // and the goal itself, also once more
    void Win(const ScenarioDungeonStageSpec& stage);
    void Repeat(bool withTonic = false); // the furthest stage that is cleared
    void FightDaily();
    void FightInArena();
    // These two say whether it is won.
    bool Fight(const ScenarioDungeonStageSpec& stage, bool withTonic);
    bool FightListed(const StageSpec& stage, bool withTonic);
    void Rest(int stamina); // until there is so much
    void SendParty(bool withTonic);
    void FreeTheSkills(StageType mode);
    void Count(bool isWon);

    // --- Chores
    void DoChores();
    void GrowStronger(); // a step for each fighter and each piece, as far as the materials go
    void CollectMail();
    void CollectMissions();
    void Draw();
    void Equip(const Hero& hero, int slot, const Item& piece);
    void MeltSpares();
    void Evolve(const Hero& hero);
    void Reinforce(const Item& piece);
    void Reinforce(const Hero& hero);
};

} // namespace inn
