// In which kinds of battle the heroes use their skills by themselves.
#include "server/game/Routes.h"

namespace inn::server {

namespace {

// The advent's battles have the switch too, but it is not kept.
template <bool isOn> void Switch(Player& player, const AutoSkillInfo& request) {
    AccountInfo& info = player.Account.Info;
    switch (request.StageType) {
    case StageType::Scenario: info.UseAutoSkillAtScenarioDungeon = isOn; break;
    case StageType::Weekly: info.UseAutoSkillAtWeeklyDungeon = isOn; break;
    case StageType::Guerrilla: info.UseAutoSkillAtGuerrillaDungeon = isOn; break;
    case StageType::Pvp: info.UseAutoSkillAtPvP = isOn; break;
    case StageType::Infinite: info.UseAutoSkillAtInfiniteDungeon = isOn; break;
    case StageType::GuildRaid: info.UseAutoSkillAtGuildRaidDungeon = isOn; break;
    default: break;
    }
}

const Routes autoSkill{
    {&services::AutoSkill::TurnOn, &Switch<true>},
    {&services::AutoSkill::TurnOff, &Switch<false>},
};

} // namespace

} // namespace inn::server
