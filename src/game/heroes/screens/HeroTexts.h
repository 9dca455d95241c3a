// What windows call a hero and tell about it, in the reader's language.
#pragma once

#include <string>

namespace inn {

class HeroData;
struct HeroSpec;

struct HeroTexts {
    static std::string Name(const HeroSpec& spec);
    static std::string ReinforcedName(const HeroData& hero); // and "+3"
    static std::string LevelAndName(const HeroData& hero);   // "Lv.12" and that
    static std::string Story(const HeroSpec& spec);
};

} // namespace inn
