// What a commission or a main quest asks for, in the player's words.
#pragma once

#include <string>

namespace inn {

struct MainQuestSpec;
struct PubRequestSpec;

struct RequestConditionStringMaker {
    // Items come with how many of them the player holds; a completed request has had them all.
    static std::string GetClearCondition(const PubRequestSpec& spec, bool isCompleted);
    // What must happen before the pub offers it; empty where nothing must.
    static std::string GetOpenCondition(const MainQuestSpec& spec);
};

} // namespace inn
