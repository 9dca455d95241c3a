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

    // A record that is stored but can't be read counts as none, and the log says why, once. Who edits it
    // begins anew, and the old one is kept for whoever can mend it. Of a kind that NeedsMending, it stays as
    // it is: Find and Edit refuse the request.
    template <class T> const T* Find(const Key& key) { // null where there is none
        return static_cast<const T*>(Find(KindOf<T>(), key));
    }
    // Null in any case where it can't be read.
    template <class T> const T* FindReadable(const Key& key) {
        return static_cast<const T*>(FindReadable(KindOf<T>(), key));
    }
    template <class T> bool Has(const Key& key) { // without reading it
        const Entries& entries = EntriesOf(KindOf<T>());
        const auto found = entries.find(key);
        return found != entries.end() && !found->second.IsRemoved;
    }
    template <class T> T& Edit(const Key& key) { // made with its defaults where there is none
        return *static_cast<T*>(Edit(KindOf<T>(), key));
    }
    template <class T> void Remove(const Key& key) { Remove(KindOf<T>(), key); }
    template <class T> std::vector<Key> Keys() { return Keys(KindOf<T>()); } // in their order
    // Those that can be read, in the order of their keys. Not for accounts: there may be thousands.
    template <class T> std::vector<const T*> All() {
        std::vector<const T*> all;
        for (const Key& key : Keys<T>())
            if (const T* const value = FindReadable<T>(key))
                all.push_back(value);
        return all;
    }
    // Those that this transaction may have changed.
    template <class T> std::vector<const T*> Edited() const {
        std::vector<const T*> edited;
        for (const auto& [collection, place] : touched)
            if (collection == T::Collection && !place->second.IsRemoved)
                edited.push_back(static_cast<const T*>(place->second.Value.get()));
        return edited;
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
        bool NeedsMending;
    };
    struct Entry {
        const TypeInfo* Type = nullptr;
        std::shared_ptr<void> Value{}; // null until somebody asks for it, and where it can't be read
        std::uint64_t Fingerprint = 0; // of the value as committed
        bool IsStored = false;
        bool IsDamaged = false;
        bool IsEdited = false;
        bool IsRemoved = false;
    };
    using Entries = std::map<Key, Entry>;
    struct Touched {
        std::string_view Collection;
        Entries::iterator Place;
    };

    template <class T> static Kind KindOf() {
        constexpr bool needsMending = requires { T::NeedsMending; };
        return {T::Collection, &TypeOf<T>(), needsMending};
    }
    Entries& EntriesOf(const Kind& kind);
    std::vector<Key> Keys(const Kind& kind);
    // Null where there is none.
    Entry* Read(const Kind& kind, const Key& key);
    const void* Find(const Kind& kind, const Key& key);
    const void* FindReadable(const Kind& kind, const Key& key);
    void* Edit(const Kind& kind, const Key& key);
    void PutAsideIfDamaged(const Kind& kind, const Key& key);
    void Remove(const Kind& kind, const Key& key);
    void Touch(std::string_view collection, Entries::iterator place);
    void Audit();

    Database database;
    bool isAudited;
    std::map<std::string_view, Entries> collections; // the keys of each, from its first use on
    std::vector<Touched> touched;
    std::vector<std::function<void()>> effects;
};

} // namespace inn::server
