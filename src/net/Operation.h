// One thing that the game server can be asked for, called like a function.
//
//     network.Account.Retrieve(Bind(this, &TitleScreen::ShowAccount));
//     network.Party.Add({.FormationSpecIndex = 3, .HeroList = heroes},
//                       [id](const PartyInfo& party) { PartyDataManager::Replace(id, party); });
//
// First comes what the request carries, if anything; then what to do with the answer; then what to do
// when the server refuses, in place of the default policy. The last two may be left out. The call
// returns at once, and the content is taken as it stands.
#pragma once

#include "engine/records/Describe.h"
#include "wire/types/Failures.h"

#include <functional>
#include <memory>
#include <string_view>
#include <type_traits>
#include <utility>

namespace inn {

class RawClient;

// What becomes of a request that has failed.
enum class FailoverActions {
    NONE,  // nothing more, and the next one's turn
    Retry, // the same again after a second
    RunDefaultFailover,
};
using FailoverDelegate = std::function<FailoverActions(ServerFailureType failureType)>;

// Takes an answer's value, or nothing where it has none.
template <class T> struct CallbackOf {
    using Type = std::function<void(const T& ret)>;
};
template <> struct CallbackOf<void> {
    using Type = std::function<void()>;
};
template <class T = void> using CallbackDelegate = typename CallbackOf<T>::Type;

// Where an answer's value is put, and who is called then.
struct PendingAnswer {
    const TypeInfo* Type = nullptr; // none where the value is of no interest
    std::shared_ptr<void> Value{};
    std::function<void()> Callback{};

    template <class T> static PendingAnswer For(CallbackDelegate<T> callback) {
        if constexpr (std::is_void_v<T>) {
            return {.Callback = std::move(callback)};
        } else {
            static_assert(requires { sizeof(T); }, "Include the header of the answer's record, wire/….h.");
            std::shared_ptr<void> value;
            if constexpr (PlainRecord<T>)
                value = RecordOf<T>().Make(); // compiled once, by the source that describes it
            else
                value = std::make_shared<T>();
            const T* const answer = static_cast<const T*>(value.get()); // lives as long as the pending answer
            return {&TypeOf<T>(), std::move(value), [answer, callback = std::move(callback)] {
                        if (callback)
                            callback(*answer);
                    }};
        }
    }
};

// While a request is open the window stack shows that something loads, unless it runs in the background.
enum Attention { WithIndicator, InBackground };

class AnyOperation {
public:
    AnyOperation(RawClient& client, std::string_view path, Attention attention = WithIndicator)
        : client(client), path(path), attention(attention) {}

    std::string_view Path() const { return path; }

protected:
    void Ask(const TypeInfo* type, const void* content, PendingAnswer answer,
             FailoverDelegate failOver) const;

private:
    RawClient& client;
    std::string_view path;
    Attention attention;
};

// Operation<Answer(Content)>, Operation<Answer()>, Operation<void(Content)> or Operation<void()>.
template <class Signature> class Operation;

template <class Answer, class Content> class Operation<Answer(Content)> : AnyOperation {
public:
    using AnyOperation::AnyOperation;
    using AnyOperation::Path;
    void operator()(const Content& content, CallbackDelegate<Answer> callback = {},
                    FailoverDelegate failOver = {}) const {
        Ask(&TypeOf<Content>(), &content, PendingAnswer::For<Answer>(std::move(callback)),
            std::move(failOver));
    }
};

template <class Answer> class Operation<Answer()> : AnyOperation {
public:
    using AnyOperation::AnyOperation;
    using AnyOperation::Path;
    void operator()(CallbackDelegate<Answer> callback = {}, FailoverDelegate failOver = {}) const {
        Ask(nullptr, nullptr, PendingAnswer::For<Answer>(std::move(callback)), std::move(failOver));
    }
};

// Several of one name that differ in what they carry.
template <class... Operations> struct Overloaded : Operations... {
    using Operations::operator()...;
};

} // namespace inn
