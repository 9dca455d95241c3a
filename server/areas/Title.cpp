// What the title screen asks before anybody signs in, and the key of the tables that it downloads.
#include "server/game/Routes.h"

namespace inn::server {

namespace {

// There is never a maintenance here: the last one has ended.
UTCDateTime GetEndTime(World&) { return UTCDateTime::MinValue(); }
MaintenanceStatusInfo GetStatus(World& world, LanguageType) {
    return {.EndTime = GetEndTime(world), .Message = ""};
}

// The clients that this server works with, by the checksum of their protocol.
Map<std::int64_t, Text> GetVersionsInfo(World&) { return {{2973560423, "1.0"}}; }

List<Text> GetDiffFiles(World& world, const SpecCrcDataInfo& files) {
    return world.TableFiles.DifferentFrom(files);
}

List<Text> GetKey(Player& player) { return player.World.TableFiles.Key(); }

const Routes title{
    {&services::MaintenanceStatus::GetMaintenanceEndTime, &GetEndTime, Public},
    {&services::MaintenanceStatus::GetMaintenanceEndTime, &GetStatus, Public},
    {&services::CompatibleVersion::GetVersionsInfo, &GetVersionsInfo, Public},
    {&services::SpecCrcCheck::GetDiffFiles, &GetDiffFiles, Public},
    {&services::SpecCrcCheck::GetKey, &GetKey},
};

} // namespace

} // namespace inn::server
