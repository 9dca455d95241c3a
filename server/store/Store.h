// All that the server keeps: described records in named collections, changed in transactions.
//
// A feature that keeps something beside the accounts declares a record, and nothing else:
//
//     struct Guild {
//         static constexpr std::string_view Collection = "guilds";
//         Text Name;
//     };
//
//     world.Store.Edit<Guild>(world.Store.Next("guilds")).Name = name;
//
// Find gives a record to read, Edit the same one to change. It stays at its place in memory until the
// transaction ends. What goes from one record into another is cloned (engine/records/Clone.h): their
// lists would otherwise stay linked.
#pragma once

#include "engine/records/Clone.h"
#include "foundation/Names.h"
#include "server/store/Database.h"

#include <cstdint>
#include <functional>
#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

namespace inn::server {

class Store {
public:
    // A record's name in its collection: a text or a number. Numbers keep their order.
    struct Key {
        Key(std::int64_t number) : Name(std::to_string(number)) {}
        Key(std::convertible_to<std::string_view> auto const& name) : Name(std::string_view(name)) {}
        bool operator<(const Key& other) const;
        std::string Name;
    };

    // An audit before each commit finds records that have changed without Edit. It looks at all of them.
    explicit Store(const std::filesystem::path& folder, bool isAudited = false)
        : database(folder), isAudited(isAudited) {}

    // A record that is stored but can't be read stays as it is: Find and Edit refuse the request, and
    // the log says why.
    template <class T> const T* Find(const Key& key) { // null where there is none
        return static_cast<const T*>(Find(KindOf<T>(), key));
    }
    template <class T> T& Edit(const Key& key) { // made with its defaults where there is none
        return *static_cast<T*>(Edit(KindOf<T>(), key));
    }
    template <class T> void Remove(const Key& key) { Remove(KindOf<T>(), key); }
    // Those that can be read, in the order of their keys.
    template <class T> std::vector<const T*> All() {
        std::vector<const T*> all;
        for (const auto& [key, entry] : Load(KindOf<T>())) {
            if (entry.Value && !entry.IsRemoved)
                all.push_back(static_cast<const T*>(entry.Value.get()));
        }
        return all;
    }
    // 1, 2, 3 for each name, and never the same twice.
    std::int64_t Next(std::string_view counter);

    // For what can't be undone, such as ending a session: it follows the commit, or never happens.
    void AfterCommit(std::function<void()> effect) { effects.push_back(std::move(effect)); }

    // Says whether anything had changed. Where it throws, nothing is written and Rollback is due.
    bool Commit();
    void Rollback();

private:
    struct Kind {
        std::string_view Collection;
        const TypeInfo* Type;
    };
    struct Entry {
        const TypeInfo* Type = nullptr;
        std::optional<std::string> Json{}; // as committed; none for a new one
        std::shared_ptr<void> Value{};     // null where the JSON can't be read
        std::uint64_t Fingerprint = 0;     // of the value as committed
        bool IsEdited = false;
        bool IsRemoved = false;
    };
    using Entries = std::map<Key, Entry>;
    struct Touched {
        std::string_view Collection;
        Entries::iterator Place;
    };

    template <class T> static Kind KindOf() { return {T::Collection, &TypeOf<T>()}; }
    Entries& Load(const Kind& kind);
    const void* Find(const Kind& kind, const Key& key);
    void* Edit(const Kind& kind, const Key& key);
    void Remove(const Kind& kind, const Key& key);
    void Touch(std::string_view collection, Entries::iterator place);
    void Audit();
    static void Parse(Entry& entry);

    Database database;
    bool isAudited;
    std::map<std::string_view, Entries> collections; // each is read whole, at its first use
    std::vector<Touched> touched;
    std::vector<std::function<void()>> effects;
};

} // namespace inn::server
