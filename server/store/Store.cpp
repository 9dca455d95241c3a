/*
 * Keeps records in memory in front of the database and changes them in transactions. A
 * collection's keys are loaded at its first use, a value when somebody asks for it. Edit and
 * Remove note their entry in touched through Touch; Commit writes what differs from its
 * fingerprint, and Rollback walks the same list to undo it. Whoever edits must end the transaction
 * with one of the two.
 */
#include "server/store/Store.h"

#include "engine/core/Log.h"
#include "engine/records/Derive.h"
#include "server/store/Fingerprint.h"
#include "wire/Envelopes.h"

#include <stdexcept>
#include <utility>

namespace inn::server {

// Counts as needing mending because NeedsMending is declared at all; KindOf doesn't look at its
// value. A damaged counter that began anew would hand out 1 again, and with it names already
// taken.
struct StoredCounter {
    static constexpr std::string_view Collection = "counters";
    static constexpr bool NeedsMending = true;
    std::int64_t Last = 0;
};

static std::string NameOf(std::string_view collection, const Store::Key& key) {
    return "The record " + std::string(collection) + "/" + key.Name;
}

// Shorter names come first, which puts 9 before 10, where plain text order would put "10" before
// "9". Texts follow the same rule: "b" comes before "aa".
bool Store::Key::operator<(const Key& other) const {
    return Name.size() != other.Name.size() ? Name.size() < other.Name.size() : Name < other.Name;
}

Store::Entries& Store::EntriesOf(const Kind& kind) {
    if (const auto known = collections.find(kind.Collection); known != collections.end())
        return known->second;
    // Filled aside and moved in at the end, so a failing read of the keys leaves no half-filled
    // collection behind.
    Entries entries;
    for (const std::string& key : database.Keys(kind.Collection))
        entries[key] = {.Type = kind.Type, .IsStored = true};
    return collections[kind.Collection] = std::move(entries);
}

std::vector<Store::Key> Store::Keys(const Kind& kind) {
    std::vector<Key> keys;
    for (const auto& [key, entry] : EntriesOf(kind))
        if (!entry.IsRemoved)
            keys.push_back(key);
    return keys;
}

// Loads the value at the first request and hands out the same entry afterwards. A damaged entry
// comes back with a null Value, so callers must look at IsDamaged or Value, not just at the
// pointer.
Store::Entry* Store::Read(const Kind& kind, const Key& key) {
    Entries& entries = EntriesOf(kind);
    const auto found = entries.find(key);
    if (found == entries.end() || found->second.IsRemoved)
        return nullptr;
    Entry& entry = found->second;
    if (entry.Value || entry.IsDamaged)
        return &entry;
    // Only a JsonError marks the record as damaged, and the mark spares it a second attempt and a
    // second warning. A database error passes through and leaves the entry unread, to be tried
    // again.
    try {
        auto value = entry.Type->Record().Make();
        ReadJson(*entry.Type, value.get(), database.Read(kind.Collection, key.Name));
        // Taken from the value and not from the stored text, so a record whose JSON would merely
        // be written differently today doesn't count as changed.
        entry.Fingerprint = Fingerprint(*entry.Type, value.get());
        entry.Value = std::move(value);
    } catch (const JsonError& error) {
        entry.IsDamaged = true;
        Report(Severity::Warning, NameOf(kind.Collection, key) + " can't be read: " + error.what());
    }
    return &entry;
}

const void* Store::Find(const Kind& kind, const Key& key) {
    const Entry* const entry = Read(kind, key);
    if (entry && entry->IsDamaged && kind.NeedsMending)
        throw GameServerException(ServerFailureType::CouchbaseReadFailed,
                                  NameOf(kind.Collection, key) + " can't be read.");
    return entry ? entry->Value.get() : nullptr;
}

const void* Store::FindReadable(const Kind& kind, const Key& key) {
    const Entry* const entry = Read(kind, key);
    return entry ? entry->Value.get() : nullptr;
}

void* Store::Edit(const Kind& kind, const Key& key) {
    // Must come before Find, which takes a damaged record of this kind for none. A kind that needs
    // mending skips this, and Find throws before anything is touched.
    if (!kind.NeedsMending)
        PutAsideIfDamaged(kind, key);
    const bool isThere = Find(kind, key) != nullptr;
    // An entry removed earlier in this transaction is still there and is kept, with IsStored and
    // its fingerprint, so Commit and Rollback still know what the database holds.
    const auto place = EntriesOf(kind).try_emplace(key, Entry{.Type = kind.Type}).first;
    Touch(kind.Collection, place);
    Entry& entry = place->second;
    if (!isThere) {
        entry.Value = kind.Type->Record().Make();
        entry.IsRemoved = false;
    }
    return entry.Value.get();
}

// The copy is written at once. The record itself follows with the transaction, or stays as it was.
void Store::PutAsideIfDamaged(const Kind& kind, const Key& key) {
    constexpr std::string_view damaged = "damaged";
    Entry* const entry = Read(kind, key);
    if (!entry || !entry->IsDamaged)
        return;
    const std::string old = database.Read(kind.Collection, key.Name);
    std::string name = std::string(kind.Collection) + "/" + key.Name;
    // Looks for a name that reads as empty or already holds this very text: "guilds/7", then
    // "guilds/7+", and so on. Earlier copies are not overwritten, and repeated attempts don't pile
    // up equal ones.
    for (std::string kept; !(kept = database.Read(damaged, name)).empty() && kept != old;)
        name += "+";
    database.Write(std::vector<Database::Row>{{damaged, name, old}});
    // The fingerprint is left alone, as it doesn't belong to this new value. Rollback thus sees a
    // difference and drops the value, and the next Read meets the damaged record again.
    entry->Value = kind.Type->Record().Make();
    entry->IsDamaged = false;
    Report(Severity::Warning, NameOf(kind.Collection, key) + " begins anew. The old one is kept as " +
                                  std::string(damaged) + "/" + name + ".");
}

void Store::Remove(const Kind& kind, const Key& key) {
    // For all kinds, unlike in Edit: Find would otherwise throw or report none, and a damaged
    // record could not be removed.
    PutAsideIfDamaged(kind, key);
    if (!Find(kind, key))
        return;
    const auto place = EntriesOf(kind).find(key);
    Touch(kind.Collection, place);
    // Only marked. The entry and its value stay until Commit erases them, so Rollback can bring
    // them back.
    place->second.IsRemoved = true;
}

// Notes an entry once per transaction, however often it is edited; a second note would outlive the
// erasing of the first. The iterators stay good while other keys are added, as std::map promises.
void Store::Touch(std::string_view collection, Entries::iterator place) {
    if (!std::exchange(place->second.IsEdited, true))
        touched.push_back({collection, place});
}

// The count is edited like any record, so it is committed together with whatever uses the number.
// A new counter starts at 0 and gives 1.
std::int64_t Store::Next(std::string_view counter) { return ++Edit<StoredCounter>(counter).Last; }

void Store::Audit() {
    for (auto& [collection, entries] : collections) {
        for (auto place = entries.begin(); place != entries.end(); ++place) {
            const Entry& entry = place->second;
            if (entry.IsEdited || !entry.Value ||
                Fingerprint(*entry.Type, entry.Value.get()) == entry.Fingerprint)
                continue;
            // Rollback visits touched entries only. Noted there, this one shows a fingerprint that
            // differs, and its changed value is dropped.
            Touch(collection, place); // for the rollback
            throw std::logic_error(NameOf(collection, place->first) +
                                   " has changed without being edited. Does it share a list with another?");
        }
    }
}

// Gathers the rows first and changes no entry's state until the database has taken them. If
// anything throws before that, touched and the old fingerprints are intact for Rollback.
bool Store::Commit() {
    if (isAudited)
        Audit();
    std::vector<Database::Row> rows;
    std::vector<std::pair<Entry*, std::uint64_t>> changed; // with their new fingerprints
    for (const auto& [collection, place] : touched) {
        Entry& entry = place->second;
        const std::uint64_t fingerprint = Fingerprint(*entry.Type, entry.Value.get());
        // Edited but equal to what is stored, so there is nothing to write. A new record is
        // written even if it holds nothing but defaults.
        if (!entry.IsRemoved && entry.IsStored && fingerprint == entry.Fingerprint)
            continue;
        rows.push_back({collection, place->first.Name, std::nullopt});
        if (!entry.IsRemoved)
            rows.back().Json = WriteJson(*entry.Type, entry.Value.get());
        changed.emplace_back(&entry, fingerprint);
    }
    if (!rows.empty())
        database.Write(rows);

    for (const auto& [entry, fingerprint] : changed) {
        entry->IsStored = true;
        entry->Fingerprint = fingerprint;
    }
    for (const auto& [collection, place] : std::exchange(touched, {})) {
        place->second.IsEdited = false;
        if (place->second.IsRemoved)
            collections[collection].erase(place);
    }
    // The lists are emptied before the first effect runs, so an effect that edits records or adds
    // effects does so for the next transaction.
    for (const auto& effect : std::exchange(effects, {}))
        Guarded("After a commit", effect);
    return !rows.empty();
}

void Store::Rollback() {
    effects.clear();
    for (const auto& [collection, place] : std::exchange(touched, {})) {
        Entry& entry = place->second;
        entry.IsEdited = entry.IsRemoved = false;
        // Made in this transaction, so there is nothing to go back to. A stored record keeps its
        // value if it is unchanged, which saves reading it again.
        if (!entry.IsStored)
            collections[collection].erase(place);
        else if (Fingerprint(*entry.Type, entry.Value.get()) != entry.Fingerprint)
            entry.Value = nullptr; // to be read again
    }
}

} // namespace inn::server

DESCRIBE(inn::server::StoredCounter);
