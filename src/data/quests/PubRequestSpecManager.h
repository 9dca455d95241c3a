// What people ask for in the pub. The main quest and the quests of events lead here, too.
#pragma once

#include "data/quests/PubRequestSpecs.h"
#include "data/tables/SpecMap.h"

#include <span>
#include <string_view>

namespace inn {

class PubRequestSpecManager {
public:
    PubRequestSpecManager(std::string_view requests, std::string_view pubLevels, std::string_view collecting,
                          std::string_view acting, std::string_view playing);

    std::span<const PubRequestSpec> GetAllRequests() const { return requests.Rows(); }
    // All of these find null where there is no such row.
    const PubRequestSpec* FindRequestByIndex(int index) const { return requestsByID.Find(index); }
    const PubCollectingRequestSpec* FindBaseByIndex(int index) const { return collectingByID.Find(index); }
    const PubActingRequestSpec* FindRareByIndex(int index) const { return actingByID.Find(index); }
    const PubPlayingRequestSpec* FindEmergencyByIndex(int index) const { return playingByID.Find(index); }

    // What a level of the pub brings; 0 for a level that it does not have.
    int GetRequestMax(int pubLevel) const { return OfLevel(pubLevel).RequestGainMax; }
    float GetAdditionalRewardGoldPercentage(int pubLevel) const {
        return OfLevel(pubLevel).AdditionalGoldPercentage;
    }
    float GetSellPriceBonus(int pubLevel) const { return OfLevel(pubLevel).SellPriceBonus; }

    // Fills what a request's columns lead to: its kinds and the lists of its rewards.
    void Complete(PubRequestSpec& request) const;

private:
    const PubRequestEnchantSpec& OfLevel(int pubLevel) const;

    SpecLoader<PubRequestSpec> requests;
    SpecMap<PubRequestSpec, &PubRequestSpec::Id> requestsByID{requests, Repeated::IsIgnored};
    SpecLoader<PubRequestEnchantSpec> levels;
    SpecMap<PubRequestEnchantSpec, &PubRequestEnchantSpec::PubLevel> byLevel{levels, Repeated::IsIgnored};
    SpecLoader<PubCollectingRequestSpec> collecting;
    SpecMap<PubCollectingRequestSpec, &PubCollectingRequestSpec::UniqueID> collectingByID{
        collecting, Repeated::IsIgnored};
    SpecLoader<PubActingRequestSpec> acting;
    SpecMap<PubActingRequestSpec, &PubActingRequestSpec::UniqueID> actingByID{acting, Repeated::IsIgnored};
    SpecLoader<PubPlayingRequestSpec> playing;
    SpecMap<PubPlayingRequestSpec, &PubPlayingRequestSpec::UniqueID> playingByID{playing,
                                                                                 Repeated::IsIgnored};
};

} // namespace inn
