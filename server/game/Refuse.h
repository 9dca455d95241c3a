// How a handler says no. Whatever the request had changed until then is undone.
//
// A client sends a request again five times and then ends the game, unless the caller's own failure
// handler or the table in src/game/app/NetworkEnvironment.cpp knows the reason. So honest play must
// never meet any other: before writing a check, read what the client really sends.
#pragma once

#include "wire/types/Failures.h"

#include <memory>

namespace inn::server {

[[noreturn]] void Refuse(ServerFailureType reason);

inline void Require(bool holds, ServerFailureType otherwise) {
    if (!holds)
        Refuse(otherwise);
}

// What a search has found: Need(info.PartyInfo.Find(id), ServerFailureType::Dungeon_NoParty).
template <class T> T& Need(T* found, ServerFailureType otherwise = ServerFailureType::NoSpec) {
    Require(found != nullptr, otherwise);
    return *found;
}

// A manager of design tables, Need(Specs().PlayerLevelSpec). Refuses where its tables are missing.
template <class Manager> const Manager& Need(const std::shared_ptr<Manager>& manager) {
    return Need(manager.get());
}

} // namespace inn::server
