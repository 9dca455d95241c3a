// The pub: the main quest above, today's commissions below. While it is open it asks for the free list of a
// new day, once nothing is left to collect.
#pragma once

#include "engine/ui/Label.h"
#include "facilities/pub/PubRequestDataManager.h"
#include "ui/lists/AdvenceListContent.h"
#include "ui/windows/UiWindow.h"

namespace inn {

class UiWinPubMainQuestController;

class UiWinPub : public UiWindow {
public:
    static Ref<UiWinPub> Create();

    Ref<Label> MainTitleLabel;
    Ref<Label> RemainTimeLabel;
    Ref<Label> RefreshCostLabel;
    Ref<UiWinPubMainQuestController> MainQuestController;
    Ref<AdvenceListContent> PubRequestList;

    // What can be collected comes first, then what is on offer, what runs and what is done.
    void UpdatePubList(const inn::PubRequestList& requestList);
    // No row moves under the finger. What a collected commission leads on to takes its place.
    void RefreshItems();
    void RefreshPubRequest(); // for gems, after a question
    void RefreshPubRequestForFree() { AskForNewList(0); }

    void OnMoreInfoButtonClicked();
    void OnClickedCloseButton() { OnButtonClicked_Base_Close(); }

    // --- Not used by the game yet
    void OnMainQuestClickedForTutorial();

private:
    void Init();
    void AskForNewList(int gems);
    Routine RefreshTimer();
};

} // namespace inn
