// The inn with a player who goes to the pub, all by touch.
#pragma once

#include "app/account/PlayerData.h"
#include "facilities/pub/PubRequestDataManager.h"
#include "facilities/pub/windows/PubListItem.h"
#include "facilities/pub/windows/UiWinPub.h"
#include "quests/main/MainQuestDataManager.h"
#include "quests/story/UiWinStoryPlayer.h"
#include "server/rules/Quests.h"
#include "tests/game/support/GameFixture.h"

namespace inn {

class PubFixture : public GameFixture {
protected:
    using GameFixture::GameFixture;

    static MainQuestDataManager& Story() { return *Player().MainQuestDataManager; }
    static PubRequestDataManager& Pub() { return *Player().PubRequestDataManager; }

    void StandAt(int quest) {
        Seed([quest](server::Account& account) {
            account.Info.MainQuestInfo.Edit().CurrentQuestIndex = quest;
        });
    }
    void Offer(Map<std::int64_t, int> commissions) {
        Seed([commissions](server::Account& account) {
            account.Info.PubRequestInfo.Edit().CurrentCommissionList = commissions.Copy();
        });
    }

    // How many there were.
    int SkipStories() {
        int count = 0;
        for (Settle(); TopWindow() && As<UiWinStoryPlayer>(*TopWindow()); ++count)
            TapAndSettle("SkipButton");
        return count;
    }
    void OpenPub() {
        SkipStories();
        Advance(0.4);
        TapAndSettle("MenuCategory_Inn/Button");
        Advance(0.6);
        TapAndSettle("MenuItem_Pub/BackgroundSprite");
        SkipStories();
    }
    void AcceptMainQuest() {
        TapAndSettle("StartButton");
        TapAndSettle("OKButton");
    }

    PubListItem& RowOf(int commission) const {
        return *Top<UiWinPub>().PubRequestList->FindRow<PubListItem>([commission](PubListItem& row) {
            return row.Owner().IsActive() && row.Commission().Spec->Id == commission;
        });
    }
};

// The small inn of a new player, past the tutorials.
class YoungPub : public PubFixture {
protected:
    YoungPub() : PubFixture("new") {
        Seed([](server::Account& account) {
            account.Info.CurrentTutorialName = "";
            server::OpenFloor(account, LevelType::Pub);
        });
    }
};

} // namespace inn
