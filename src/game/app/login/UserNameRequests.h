// The name that a player goes by. The server decides which are allowed and free; what it refuses is told in
// a notice.
#pragma once

#include "foundation/Names.h"
#include "net/Operation.h"

#include <functional>
#include <string>

namespace inn {

// Calls back where nobody has the name.
void CheckUserName(const std::string& name, std::function<void()> whenFree);
// Gives the player the name, for so many gems, and calls back.
void ChangeUserName(const std::string& name, int gemCost, std::function<void()> whenChanged);
// Tells why the server refuses a name.
FailoverActions TellNameRefusal(ServerFailureType reason);
// Tells those who want to be taken for the staff.
bool RefuseUserNameOfStaff(const std::string& name);

} // namespace inn
