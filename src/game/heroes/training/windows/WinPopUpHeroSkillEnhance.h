// The choice of the hero that is used up to improve another's skills: an idle one of the same line that is
// not locked. It begins anew whenever it is on top again, and closes once there is nothing left to improve.
#pragma once

#include "items/lists/ChoiceTab.h"

namespace inn {

class WinPopUpHeroSkillEnhance : public HeroChoiceWindow {
public:
    // None, and a notice, where the tables have no price for the hero's next skill level.
    static Ref<WinPopUpHeroSkillEnhance> Create(std::shared_ptr<HeroData> targetHero);
    static bool IsMaterialFor(const HeroData& target, const HeroData& other);

    Ref<StandardIconDefaultHolder> TargetHeroIconHolder;

    void OnOpenEvent(bool isByRefresh) override;

private:
    bool IsListed(const HeroData& hero) const override { return IsMaterialFor(*targetHero, hero); }
    bool CanChoose(const HeroData& hero) const override;
    void ShowDetails(const Entry& hero) override;
    void ShowChosen(const Entry&) override { ShowPrice(); }
    void ShowNothingChosen() override { ShowPrice(); }
    const Text& NothingChosenNotice() const override;
    void OnConfirmed() override;

    void Init();
    void ShowPrice();

    std::shared_ptr<HeroData> targetHero;
};

} // namespace inn
