// The game's rules as the server goes by them: the design tables of its own home, and its own luck.
//
// Handlers use the client's managers and formulas as they are. While a Rules::Here lives, they find
// these on its thread, and never those of a client that runs in the same process, nor its engine.
#pragma once

#include "data/SpecManagers.h"
#include "data/tables/TableTexts.h"
#include "engine/core/ThreadsOwn.h"
#include "engine/resources/Resources.h"
#include "foundation/random/ThreadSafetyRandom.h"

#include <filesystem>
#include <memory>

namespace inn::server {

class Rules {
public:
    // All servers of a process share those of a folder, since reading them takes its time. A manager
    // whose tables are missing is null, and the log says how many there are.
    static std::shared_ptr<Rules> Of(const std::filesystem::path& content);

    class Here {
    public:
        explicit Here(Rules& rules)
            : files(rules.files), luck(rules.luck), store(rules.store), specs(rules.specs) {}

    private:
        engine::WithoutEngine none;
        engine::ThreadsOwn<engine::WithoutEngine> withoutEngine{none};
        engine::ThreadsOwn<engine::Resources> files;
        engine::ThreadsOwn<engine::SharedGenerator> luck;
        engine::ThreadsOwn<TableStore> store;
        engine::ThreadsOwn<SpecManagers> specs;
    };

private:
    // Weighted tables keep the generator that they were read with. This one passes their draws on to the
    // dice of the request that is being answered, where there are any (game/Dice.h).
    class Luck : public engine::SharedGenerator {
        int Next() override { return Source().Next(); }
        double NextDouble() override { return Source().NextDouble(); }
        SharedGenerator& Source();

        ThreadSafetyRandom own;
    };

    explicit Rules(const std::filesystem::path& content);

    engine::Resources files;
    Luck luck;
    TableStore store; // none: what clients download is what lies here
    SpecManagers specs{SpecManagers::Reach::Threads};
};

} // namespace inn::server
