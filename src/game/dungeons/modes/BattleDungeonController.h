// The dungeons beside the campaign. Their runs are alike but for the return request, what its answer brings
// and the reward window; a party that has fallen may be revived for gems.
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
    template <class Request> Request ReturnRequest() const;

private:
    void OnRevived();
};

class WeeklyDungeonController : public BattleDungeonController {
public:
    WeeklyDungeonController() : BattleDungeonController(StageType::Weekly) {}

    WeeklyDungeonReturnPermitInfo clearInfo; // of the last victory, here and below

    void OpenRewardPopUp() override;
    void SendReturnToInnInfo() override;

private:
    void SendClearedInfo() override;
    void RequestRebirth(std::int64_t partyID, int gems, std::function<void()> answered) override;
};

class GuerrillaDungeonController : public BattleDungeonController {
public:
    GuerrillaDungeonController() : BattleDungeonController(StageType::Guerrilla) {}

    GuerrillaDungeonReturnPermitInfo clearInfo;

    void OpenRewardPopUp() override; // only now is the dungeon used up
    void SendReturnToInnInfo() override;

private:
    void SendClearedInfo() override;
    void RequestRebirth(std::int64_t partyID, int gems, std::function<void()> answered) override;
};

class AdventDungeonController : public BattleDungeonController {
public:
    AdventDungeonController() : BattleDungeonController(StageType::Advent) {}

    AdventDungeonReturnPermitInfo clearInfo;

    void OpenRewardPopUp() override;
    void SendReturnToInnInfo() override;

private:
    void SendClearedInfo() override;
    void RequestRebirth(std::int64_t partyID, int gems, std::function<void()> answered) override;
};

} // namespace inn
