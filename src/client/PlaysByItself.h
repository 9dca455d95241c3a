// Brings a game that nobody watches from its title to the inn: touches what a new player would touch, one
// thing in a second.
#pragma once

namespace inn {

void PlayByItself();

} // namespace inn
