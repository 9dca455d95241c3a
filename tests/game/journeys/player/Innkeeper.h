// A sensible player of the main quest line, who has only what the game hands out: nothing is seeded, no
// monster is struck dead, and no gem is spent on waiting. They read each goal from the tables, and learn what
// they have from the client.
//
//     FollowTutorials();
//     while (CurrentQuest())
//         PlayQuest();
//     PlayDay();
//
// Quests.cpp has the goals, Battles.cpp the fights, Chores.cpp what is done between them, and Days.cpp the
// life after the story.
#pragma once

#include "data/quests/QuestGoals.h"
#include "tests/game/journeys/player/Hands.h"

#include <map>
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

    // Four visits and a night. Each visit fights its way on through all difficulties while there is stamina.
    void PlayDay();
    static const ScenarioDungeonStageSpec* NextStage(); // that is still to be cleared; null after the last

    static std::vector<Hero> Fighters(); // the strongest of each class
    // Of a higher grade than the fighter of their class, but still weaker; the best first.
    static std::vector<Hero> Heirs();
    static int Owned(int item);

    bool isThorough = false; // also raises formations and skills
    int battles = 0, defeats = 0;
    int repeats = 0; // battles that no quest has asked for
    struct Tally {
        int Fought = 0, Lost = 0;
    };
    std::map<std::pair<DifficultyType, int>, Tally>
        chapters;                              // by the difficulty and dungeon that is still to be cleared
    std::map<std::string, std::int64_t> spent; // gold, by what it went into
    int postponed = 0; // evolutions and reinforcements for which only gold was missing

private:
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
    void Trade();
    void FaceEmergency(const PubPlayingRequestSpec& emergency);
    void LookAt(const std::shared_ptr<LevelData>& room);
    void PumpBellows();
    void Chase(std::vector<Ref<HeroActor>> actors);

    // --- Battles
    void ClearWayTo(const StageSpec& goal); // and the goal itself, also once more
    void Win(const ScenarioDungeonStageSpec& stage);
    void Repeat(bool withTonic = false); // the furthest stage that is cleared
    static const ScenarioDungeonStageSpec& FurthestCleared(int highestLevel = 99);
    void FightDaily();
    void FightInArena();
    // These two say whether it is won.
    bool Fight(const ScenarioDungeonStageSpec& stage, bool withTonic = false);
    bool FightListed(const StageSpec& stage, bool withTonic);
    void Rest(int stamina); // until there is so much
    void SendParty(bool withTonic, const std::vector<Hero>& wanted = Fighters());
    void FreeTheSkills(StageType mode);
    void Count(bool isWon);

    // --- Days
    bool CanPayTrip(int spot) const;
    void FightOn();
    static const ScenarioDungeonStageSpec& StageForPractice();
    void CollectPupils();
    void EnlargeTrainingRoom();
    void SendPupilsToTheScarecrows();
    // The fighters, with so many heirs in their elders' place.
    static std::vector<Hero> WithPupils(std::size_t most);
    int practice = 0; // battles that are still to be won elsewhere before the next try
    int lostInARow = 0;

    // --- Chores
    // Notes what the gold goes into that is spent until its end.
    class Spending {
    public:
        Spending(Innkeeper& player, const char* purpose);
        ~Spending();

    private:
        Innkeeper& player;
        const char* const purpose;
        const std::int64_t before;
    };
    static bool HasAll(const MaterialColumns& costs);
    std::int64_t SpareGold() const;
    int savings = 0; // for the cheapest evolution for which only gold is missing
    void DoChores();
    // A step for each fighter and each piece, as far as the materials go. After the story they are for the
    // heirs.
    void GrowStronger();
    void CollectMail();
    void CollectMissions();
    void Draw();
    void Equip(const Hero& hero, int slot, const Item& piece);
    void MeltSpares();
    void Evolve(const Hero& hero);
    void Reinforce(const Item& piece);
    void Reinforce(const Hero& hero);
    void ImproveSkill(const Hero& hero);
    bool CanRaiseFormation() const;
    void RaiseFormation(); // while a party is edited
};

} // namespace inn
