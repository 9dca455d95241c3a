// Finds the TypeInfo of a C++ type. Part of Describe.h.
//
// Each is a constant, so that records may contain one another and descriptions need no order of
// initialisation.
#pragma once

#include "engine/records/Describe.h"

#include <concepts>
#include <type_traits>

namespace engine {

template <class T> struct TypeMaker; // one constant, `Info`, for each kind of type

template <class T> constexpr const TypeInfo& TypeOf() { return TypeMaker<T>::Info; }

// The descriptions hold plain function pointers, so value must point to the very T whose Info led
// here. Lists, maps, texts and shared records become missing by this, not empty.
template <class T> void ResetValue(void* value) { *static_cast<T*>(value) = T{}; }
template <class T> bool IsMissingValue(const void* value) {
    return static_cast<const T*>(value)->IsMissing();
}

// No IsMissing is given: a reset leaves false, zero or an empty string, which are values like
// others.
template <TypeKind kind, class T> struct PlainType {
    static constexpr TypeInfo Info{.Kind = kind, .Reset = &ResetValue<T>};
};
template <> struct TypeMaker<bool> : PlainType<TypeKind::Bool, bool> {};
template <> struct TypeMaker<float> : PlainType<TypeKind::Float, float> {};
template <> struct TypeMaker<double> : PlainType<TypeKind::Double, double> {};
template <> struct TypeMaker<std::string> : PlainType<TypeKind::String, std::string> {};
// Chosen by size, since long has 4 bytes on some platforms and 8 on others. Unsigned and narrower
// integers do not match.
template <std::signed_integral T>
    requires(sizeof(T) == 4)
struct TypeMaker<T> : PlainType<TypeKind::Int, T> {};
template <std::signed_integral T>
    requires(sizeof(T) == 8)
struct TypeMaker<T> : PlainType<TypeKind::Int64, T> {};

template <> struct TypeMaker<Text> {
    static constexpr TypeInfo Info{
        .Kind = TypeKind::Text, .Reset = &ResetValue<Text>, .IsMissing = &IsMissingValue<Text>};
};

template <NamedEnum T> struct TypeMaker<T> {
    static constexpr TypeInfo Info{.Kind = TypeKind::Enum, .Enum = &InfoOf<T>, .Reset = &ResetValue<T>};
};

template <ScalarValue T> struct TypeMaker<T> {
    // A call is needed to find DescribeScalar in the value's own namespace through its Tag. Info
    // keeps only the address of this function, so nothing is described until somebody calls it.
    static const ScalarInfo& Describe() { return DescribeScalar(Tag<T>{}); }
    static constexpr TypeInfo Info{.Kind = TypeKind::Scalar, .Scalar = &Describe, .Reset = &ResetValue<T>};
};

// Scalars are left out because one that is an aggregate would otherwise match two makers.
template <class T>
concept PlainRecord = std::is_aggregate_v<T> && !std::is_array_v<T> && !ScalarValue<T>;

template <PlainRecord T> struct TypeMaker<T> {
    static constexpr TypeInfo Info{.Kind = TypeKind::Record, .Record = &RecordOf<T>};
};

template <class T> struct TypeMaker<Record<T>> {
    static_assert(PlainRecord<T>);
    // Never null: a missing record gives the address of the default one that its type shares.
    static const void* Get(const void* value) { return &**static_cast<const Record<T>*>(value); }
    // Makes a missing record first; a present one is changed for every handle that shares it.
    static void* Edit(void* value) { return &static_cast<Record<T>*>(value)->Edit(); }
    static constexpr TypeInfo Info{.Kind = TypeKind::Shared,
                                   .Item = &TypeMaker<T>::Info,
                                   .Reset = &ResetValue<Record<T>>,
                                   .IsMissing = &IsMissingValue<Record<T>>,
                                   .Get = &Get,
                                   .Edit = &Edit};
};

template <class L> struct ListType {
    // List hands out its vector through Edit, which makes a missing one; a std::vector is its own
    // items.
    static auto& Items(void* list) {
        if constexpr (requires(L& shared) { shared.Edit(); })
            return static_cast<L*>(list)->Edit();
        else
            return *static_cast<L*>(list);
    }
    static std::size_t Count(const void* list) {
        const auto& items = *static_cast<const L*>(list);
        return static_cast<std::size_t>(items.end() - items.begin());
    }
    // The index is not checked and must be below Count. In a List<bool> this is the address of a
    // Flag, which is also that of its only member, the bool that Item describes.
    static const void* At(const void* list, std::size_t index) {
        return &static_cast<const L*>(list)->begin()[static_cast<std::ptrdiff_t>(index)];
    }
    static void Start(void* list, std::size_t count) {
        // Resetting first lets go of a shared list, so other handles keep their items. Items then
        // makes a new one, so that a list of zero items is present, not missing.
        ResetValue<L>(list);
        auto& items = Items(list);
        if constexpr (requires { items.reserve(count); })
            items.reserve(count);
    }
    // The address holds until the vector grows past what Start reserved.
    static void* Add(void* list) { return &Items(list).emplace_back(); }
    static constexpr ListAccess Access{&Count, &At, &Start, &Add};
};

template <class T> struct TypeMaker<List<T>> {
    static constexpr TypeInfo Info{.Kind = TypeKind::List,
                                   .Item = &TypeMaker<T>::Info,
                                   .Reset = &ResetValue<List<T>>,
                                   .IsMissing = &IsMissingValue<List<T>>,
                                   .List = &ListType<List<T>>::Access};
};

template <class T> struct TypeMaker<std::vector<T>> {
    static_assert(!std::is_same_v<T, bool>,
                  "The items of std::vector<bool> have no address: use List<bool>.");
    static constexpr TypeInfo Info{.Kind = TypeKind::List,
                                   .Item = &TypeMaker<T>::Info,
                                   .Reset = &ResetValue<std::vector<T>>,
                                   .List = &ListType<std::vector<T>>::Access};
};

template <class K, class V> struct TypeMaker<Map<K, V>> {
    using M = Map<K, V>;
    static void Each(const void* map, const MapAccess::Visitor& visit) {
        for (const auto& [key, item] : *static_cast<const M*>(map))
            visit(&key, &item);
    }
    static void Start(void* map) {
        ResetValue<M>(map);
        // Clear makes the map present; after the reset alone, a map without entries would read as
        // missing.
        static_cast<M*>(map)->Clear();
    }
    static void* Place(void* map, const void* key) {
        auto& entries = *static_cast<M*>(map);
        const K& name = *static_cast<const K*>(key);
        // A key that comes twice keeps its first place in the order, but its value starts anew, so
        // nothing of the earlier one remains.
        if (V* const old = entries.Find(name)) {
            *old = V{};
            return old;
        }
        return &entries[name];
    }
    static constexpr MapAccess Access{&Each, &Start, &Place};
    static constexpr TypeInfo Info{.Kind = TypeKind::Map,
                                   .Item = &TypeMaker<V>::Info,
                                   .Key = &TypeMaker<K>::Info,
                                   .Reset = &ResetValue<M>,
                                   .IsMissing = &IsMissingValue<M>,
                                   .Map = &Access};
};

} // namespace engine
