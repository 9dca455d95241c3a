// The experience of the party in a window of results: UI2/Window/ResultWinBase/PartyExp, with a
// HeroExpResult for each hero. As with the account's row, the heroes have their gain when the call returns,
// and the routine only shows it.
#pragma once

#include "heroes/HeroLists.h"
#include "ui/controls/UiPlayerExpResult.h"

namespace inn {

class StandardIconHandler;

class UiHeroExpResult : public UiExpResult {
public:
    static UiHeroExpResult& CreateIconObjectUnder(Object& parent);
    // Says so, unless an automatic retry plays.
    static void AnnounceMaxLevel(const HeroData& hero);

    bool AllExpGained = false;
    std::int64_t HeroInstanceID() const; // 0 without a hero

    void Init(const std::shared_ptr<HeroData>& hero);
    void SetExp(const HeroData& hero, int lv, std::int64_t exp);
    void SetLevel(int lv, int maxLv);
    Routine GainExp(int gainedExp);

private:
    Routine ShowGaining(int curLv, std::int64_t curExp, std::vector<std::int64_t> maxExpList);
    void OnLevelReached(int lv) override;

    Ref<Object> IconHolder;
    Ref<StandardIconHandler> icon;
};

class UiHeroPartyExpResult : public Component {
public:
    void Init(const List<std::int64_t>& heroIdList); // in the order of the roster
    void Init(HeroDataSpan heroList);                // throws for more heroes than slots

    Routine GainedExp(int gainedExp); // for each
    // The amounts are in the order of the ids. Who has none gains nothing.
    Routine GainedExp(const List<std::int64_t>& heroes, const List<int>& expList);

private:
    Routine WaitForRows();

    std::vector<Ref<Object>> HeroExpResultHolders;
    std::vector<Ref<UiHeroExpResult>> heroExpResults;
};

} // namespace inn
