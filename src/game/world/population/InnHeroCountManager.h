// Who wanders through the inn. Both managers live in the main scene.
#pragma once

#include "engine/core/Component.h"
#include "foundation/Names.h"

#include <deque>
#include <memory>
#include <string_view>
#include <vector>

namespace inn {

class HeroData;

using WanderingQueue = std::deque<std::shared_ptr<HeroData>>; // who came first is first

// The player's idle heroes come and go: at each tick, one whose time is up is sent out and one walks in, as
// far as the inn's size allows. No two of the same look come, and nothing changes during a tutorial.
class InnHeroCountManager : public Component {
public:
    static constexpr float CheckInterval = 7;

    WanderingQueue InnWanderingHeroes;
    int MaxInnHeroesCount = 10;

    void Init();
    void SetMaxInnHeroesCount(std::string_view graphicsDeviceName);
    void AdjustMaxInnHeroesCount(); // to the rooms that there are now
    void InGameTimeEventCallBack(); // the tick

    void AddHero(const std::shared_ptr<HeroData>& hero); // its time begins, unless it is there already
    void RemoveHeroFromQueue(const HeroData& hero);
    bool IsInInn(std::string_view heroActorName) const;

    // For the length of a cut-scene. Each call needs its own release.
    void SetHeroMustStay(const std::shared_ptr<HeroData>& hero) { mustStayHeroes.push_back(hero); }
    void FreeHeroFromMustStayState(const HeroData& hero);

    void OnStart() override;

    // --- Not used by the game yet
    int MaxInnHeroesPerLevel() const { return maxInnHeroesPerLevel; }

    // Whether new ones may walk in.
    void StopManager() { activateFlag = false; }
    void ResumeManager() { activateFlag = true; }

private:
    void AdjustActiveHeroCount();
    void AdjustTime();
    void RemoveOneHeroFromInn();
    void AddHeroFromHired();
    bool MayWalkIn(const HeroData& hero) const;
    bool IsOverCap() const { return std::ssize(InnWanderingHeroes) > MaxInnHeroesCount; }
    float GetTimeQuantum() const;

    int maxInnHeroesCountOnDevice = 10;
    int maxInnHeroesPerLevel = 3;
    float baseTimeQuantum = 180; // seconds that one stays, give or take a tenth
    std::vector<std::shared_ptr<HeroData>> mustStayHeroes;
    bool activateFlag = true;
};

// Only lists the citizens: they stay until their script or somebody else takes them away.
class InnCitizenCountManager : public Component {
public:
    WanderingQueue InnWanderingCitizens;

    int CurrentCount() const { return static_cast<int>(InnWanderingCitizens.size()); }
    void AddCitizen(const std::shared_ptr<HeroData>& citizen);
    void RemoveHeroFromQueue(const HeroData& citizen);
    bool IsInInn(std::string_view heroActorName) const;
};

} // namespace inn
