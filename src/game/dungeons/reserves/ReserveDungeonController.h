// A run whose party has reserves on a bench: the infinite dungeon and the guild raid. A reserve can be tagged
// in for one on the field, and a potion can be drunk in the middle of the fight.
//
// Such a run is never lost. However it ends, one return request reports it, the answer removes the stage, and
// the result waits until the player looks at the dungeon's view.
#pragma once

#include "dungeons/modes/BattleDungeonController.h"
#include "foundation/time/UTCDateTime.h"

namespace inn {

class BattleDungeonPlayingUI;
struct InfiniteDungeonReplaceTargetHeroInfo;
struct ItemGenBaseSpec;

class ReserveDungeonController : public BattleDungeonController {
public:
    static constexpr int HelpItemSeconds = 30;
    static ReserveDungeonController& Of(StageType type); // throws for a mode without reserves

    const int HeroTagSeconds;                                               // from one tag to the next
    const HeroDataList& GetEnteredHeroes() const { return _enteredHeroes; } // on the field and on the bench
    int LivingHeroCount() const;
    // The last of the first waves that this power skips, or -1. The best wave so far is never skipped.
    static int SkippableWaveIndex(const std::vector<WaveData>& waveDataList, int power, int maxWave);

    // --- The potion works on all of them, and ends with the run at the latest.
    virtual void RequestHelpItem(int uniqueIndex, std::function<void()> whenAccepted) = 0;
    void UseHelpItem(const ItemGenBaseSpec* item);
    void ExpireHelpItem(const ItemGenBaseSpec* item); // only the one that works

    // --- Tagging: src comes in for dest, and uses its skill at once.
    bool CanTagHero() const;
    void ReplaceHero(HeroData& dest, HeroData& src);
    void ReplaceHeroWithoutSkillAndCool(HeroData& dest, const InfiniteDungeonReplaceTargetHeroInfo& place,
                                        HeroData& src, bool removeDest);

    void OnBossEnemyDied() override {} // the others fight on
    void OnPartyMemberDied(inn::LevelData& lvData, HeroData& hero) override;
    void SendReturnToInnInfo() override { SendClearedInfo(); }
    void OpenRewardPopUp() override;
    void MoveIntoDungeon(inn::ScreenType screenType);

    void OnFixedUpdate() override;

protected:
    ReserveDungeonController(StageType type, int heroTagSeconds);

    void InitReserves(HeroDataList enteredHeroes); // before each entry
    // Asks the server. Its answer calls OnReturned; behind a victory panel, the stage stays for the result.
    virtual void RequestReturn() = 0;
    void OnReturned(bool showsVictory = false);
    virtual void ShowResult() = 0;

    void SendClearedInfo() override;
    Routine WaitDead(std::shared_ptr<HeroData> hero) override;
    void RemoveDungeonAndHeroActors(inn::LevelData& lvData) override;
    BattleDungeonPlayingUI* ReserveScreen() const; // null before and after it shows this run

    bool doNotSendHeroDeathMission = false;

private:
    HeroDataList FieldHeroes() const;

    HeroDataList _enteredHeroes;
    const ItemGenBaseSpec* _helpItem = nullptr;
    UTCDateTime _helpItemEndTime;
    std::optional<UTCDateTime> _heroTagCoolTime;
    bool isReturning = false;
    bool _haveToShowResultPopup = false;
    bool followsView = false;
};

} // namespace inn
