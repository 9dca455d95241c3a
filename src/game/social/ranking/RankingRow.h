// A player's row in any ranking. Its class takes the ranker from its own record and adds what else it shows.
#pragma once

#include "social/ranking/RankDisplay.h"
#include "ui/lists/BaseListItem.h"

namespace inn {

class RankingRow : public BaseListItem {
public:
    Ref<RankPlace> Place;
    Ref<PictureWidget> MascotIcon;
    Ref<Label> NameLabel, ScoreLabel;

protected:
    template <class Ranker> void ShowRanker(const Ranker& ranker, std::string_view guildName = {}) {
        Place->Show(ranker.Rank);
        ShowMascot(*MascotIcon, ranker.Mascot);
        NameLabel->Text = NameWithGuild(ranker.UserName, guildName);
        ShowScore(ranker.Score);
    }

private:
    void ShowScore(double score);
};

} // namespace inn
