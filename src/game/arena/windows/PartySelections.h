// The dungeons' party selection with the arenas' own ways in. Each arena remembers the party used there last.
#pragma once

#include "dungeons/selection/PartySelection.h"
#include "wire/Arena.h"

namespace inn {

class LadderPartySelection : public UIWinPopUpDungeonPartySelection {
public:
    void ConditionCheckSuccessHandler() override { OnClickedEnterButton(); }
    void OnClickedEnterButton();

protected:
    void Init(const ArenaStatusInfo& statusInfo, std::int64_t recentPartyID);
    ArenaPlayerInfo PlayerSide() const;
    virtual void Enter() = 0; // the season runs, and the party has heroes

    ArenaStatusInfo info;
};

// Its button begins the fight.
class UIWinPopUpArenaPartySelection : public LadderPartySelection {
public:
    static Ref<UIWinPopUpArenaPartySelection> Create(const ArenaStatusInfo& statusInfo);

    Ref<Label> TicketValueLabel;

private:
    void Enter() override;
};

// It admits the season's grade and no potion. Its button leads on to the choice of an opponent.
class UIWinPopUpHonorArenaPartySelection : public LadderPartySelection {
public:
    static Ref<UIWinPopUpHonorArenaPartySelection> Create(const ArenaStatusInfo& statusInfo);

    bool ValidatSesonGrade() const;

private:
    void Enter() override;
};

} // namespace inn
