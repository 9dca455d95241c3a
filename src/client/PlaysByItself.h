// Brings a game that nobody watches from its title to the reward of a fight: touches what a new player
// would touch, one thing in a second.
#pragma once

namespace inn {

void PlayByItself();

} // namespace inn
