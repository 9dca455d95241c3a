// What happens between the login and the inn, step by step. GameInitializer goes through it.
#pragma once

#include "engine/core/Routine.h"
#include "foundation/Names.h"

#include <concepts>
#include <functional>
#include <span>
#include <string_view>

namespace inn {

struct AccountInfo;

struct StartUpStep {
    std::string_view Name;
    std::function<Routine(const AccountInfo&)> Run;
    int Units = 0; // that it moves the loading screen on, once it is done

    template <std::invocable<const AccountInfo&> Work>
    StartUpStep(std::string_view name, Work work, int units = 0) : Name(name), Units(units) {
        if constexpr (std::convertible_to<std::invoke_result_t<Work, const AccountInfo&>, Routine>)
            Run = work;
        else
            Run = [work](const AccountInfo& account) {
                work(account);
                return Routine();
            };
    }
};

std::span<const StartUpStep> StartUpOrder();

} // namespace inn
