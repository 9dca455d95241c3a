// Dialogues of the stages, the pictures of the opening, and what the story opens.
#pragma once

#include "data/presentation/StorySpecs.h"
#include "data/tables/SpecLoader.h"

#include <algorithm>
#include <span>
#include <string_view>
#include <vector>

namespace inn {

class StoryScriptSpecManager {
public:
    explicit StoryScriptSpecManager(std::string_view table) : specs(table) {}

    // The lines of one dialogue in their order.
    std::vector<const StoryScriptSpec*> GetScriptList(std::string_view stageUniqueName,
                                                      StoryEntryPoint entryPoint) const {
        auto lines = specs.AllWhere([&](const StoryScriptSpec& line) {
            return line.StageUniqueName == stageUniqueName && line.EntryPoint == entryPoint;
        });
        std::ranges::stable_sort(lines, {}, &StoryScriptSpec::StoryAlign);
        return lines;
    }

private:
    SpecLoader<StoryScriptSpec> specs;
};

class IntroSceneSpecManager {
public:
    explicit IntroSceneSpecManager(std::string_view table) : specs(table) {}

    std::span<const IntroSceneSpec> GetList() const { return specs.Rows(); }

private:
    SpecLoader<IntroSceneSpec> specs;
};

class LockedContentSpecManager {
public:
    explicit LockedContentSpecManager(std::string_view table) : specs(table) {}

    // Null where the content needs no opening.
    const LockedContentSpec* GetSpecByType(ContentLockType type) const {
        return specs.FirstWhere(
            [type](const LockedContentSpec& spec) { return spec.ContentLockType == type; });
    }

private:
    SpecLoader<LockedContentSpec> specs;
};

} // namespace inn
