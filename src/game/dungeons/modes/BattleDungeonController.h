// The dungeons beside the campaign. Their runs are alike but for the service that they ask, what a victory
// brings and the reward window; a party that has fallen may be revived for gems.
#pragma once

#include "dungeons/run/ModuleDungeonControllerBase.h"
#include "wire/Dungeons.h"

namespace inn {

class BattleDungeonController : public ModuleDungeonControllerBase {
public:
    using ModuleDungeonControllerBase::ModuleDungeonControllerBase;

    static int RebirthGemCost();
    // Asks the server, pays, and lets the party stand up and fight on. Then the screen's turn comes. Does
    // nothing while anybody lives, and in a mode that has no revival.
    void Revive(std::function<void()> whenRevived);

protected:
    virtual void RequestRebirth(std::int64_t /*partyID*/, int /*gems*/, std::function<void()> /*answered*/) {}

private:
    void OnRevived();
};

// One mode, known by its service's answer to a return.
template <class Permit> class SideDungeonController : public BattleDungeonController {
public:
    using BattleDungeonController::BattleDungeonController;

    Permit clearInfo; // of the last victory

    void SendReturnToInnInfo() override;

protected:
    virtual void OnCleared() = 0; // clearInfo has come, and its gold is in the account

private:
    void SendClearedInfo() override;
    void RequestRebirth(std::int64_t partyID, int gems, std::function<void()> answered) override;
    void Return(std::function<void(const Permit&)> answered);
};

class WeeklyDungeonController : public SideDungeonController<WeeklyDungeonReturnPermitInfo> {
public:
    WeeklyDungeonController() : SideDungeonController(StageType::Weekly) {}
    void OpenRewardPopUp() override;

private:
    void OnCleared() override;
};

class GuerrillaDungeonController : public SideDungeonController<GuerrillaDungeonReturnPermitInfo> {
public:
    GuerrillaDungeonController() : SideDungeonController(StageType::Guerrilla) {}
    void OpenRewardPopUp() override; // only now is the dungeon used up

private:
    void OnCleared() override;
};

class AdventDungeonController : public SideDungeonController<AdventDungeonReturnPermitInfo> {
public:
    AdventDungeonController() : SideDungeonController(StageType::Advent) {}
    void OpenRewardPopUp() override;

private:
    void OnCleared() override;
};

} // namespace inn
