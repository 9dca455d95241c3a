// What a party has brought home, which is in the inventory already. Its heroes are free as this opens, and
// leave the map as it closes.
#pragma once

#include "dungeons/results/UiWinPopUpResultBase.h"
#include "facilities/exploration/ExplorationManager.h"

namespace inn {

class StandardIconDefaultHolders;
struct ExplorationSpec;

class UiWinPopUpExplorationResult : public UiWinPopUpResultBase {
public:
    Ref<StandardIconDefaultHolders> Party;

    static Ref<UiWinPopUpExplorationResult> Create(const ExplorationResultInfo& info,
                                                   const ExplorationSpec& spec,
                                                   const List<std::int64_t>& partyMemberIdList,
                                                   PartyAnimation returnParty, PartyAnimation pushParty);

    // Both wait until it has opened.
    void OnExitButtonClicked();
    void OnRetryButtonClicked(); // proposes the same party for the same spot and difficulty
    void OnClosedEvent() override;

private:
    Routine ShowResult() override;
    void OnEscapeKeyPressed() override { OnExitButtonClicked(); }

    const ExplorationSpec* partyExplorationSpec = nullptr;
    List<std::int64_t> partyMemberIdList;
    PartyAnimation returnParty, pushParty;
};

} // namespace inn
