// The two pages of stats in a hero's details, and the lines about its personality.
#pragma once

#include "heroes/screens/stats/StatUpdaters.h"

namespace inn {

class UIWinPopUpHeroDetailPersonality : public Component {
public:
    Ref<Label> PersonalityLabel, DescriptionLabel;

    void Init(const HeroData& hero);
};

class UIWinPopUpHeroDetailStat1Control : public Component {
public:
    Ref<Label> BattlePowerLabel, BattleStatTitle, ResistStatTitle;
    Ref<CurrentBaseStatUpdater> BattleStat, ResistStat;

    void Init(const HeroData& hero);
};

class UIWinPopUpHeroDetailStat2Control : public Component {
public:
    Ref<Label> BattleSupportStatTitle, LivingStatTitle;
    Ref<CurrentBaseStatUpdater> BattleSupportStats, LivingStats;
    Ref<UIWinPopUpHeroDetailPersonality> PersonalityControl;

    void Init(const HeroData& hero);
};

} // namespace inn
