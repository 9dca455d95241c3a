// Reads the names and places of a plain struct's fields from the compiler. Part of Derive.h.
//
// A structured binding reaches all fields of a struct, but needs one name for each, so there is
// one template for each number of fields. A field's own name comes from __PRETTY_FUNCTION__ of a
// function whose template argument is the field's address.
#pragma once

#include "engine/records/Describe.h"

#include <cstddef>
#include <span>
#include <string_view>
#include <type_traits>
#include <utility>
#include <vector>

namespace engine {

inline constexpr std::size_t MaxFields = 160;

// Room for a record that is never made: only the addresses of its fields are of interest.
template <class T> union RecordSpace {
    char Nothing;
    T Value;
    constexpr RecordSpace() : Nothing() {}
    ~RecordSpace() {}
};
template <class T> constinit inline RecordSpace<T> Somewhere{};

inline std::size_t BytesBetween(const void* start, const void* place) {
    return static_cast<std::size_t>(static_cast<const char*>(place) - static_cast<const char*>(start));
}

template <auto Field> constexpr std::string_view FieldName() {
    constexpr std::string_view text = __PRETTY_FUNCTION__; // "… [Field = &Somewhere.Value.HeroId]"
    constexpr auto start = text.rfind('.') + 1;
    return text.substr(start, text.size() - 1 - start);
}

// A field in Somewhere: a constant, which costs no code.
struct FieldPlace {
    std::string_view Name;
    const TypeInfo* Type;
    const void* Place;
};

template <auto Field> constexpr FieldPlace PlaceOf() {
    return {FieldName<Field>(), &TypeOf<std::remove_cvref_t<decltype(*Field)>>(), Field};
}

// Adds fields whose record begins at `space`, and at `start` in the record that joins it.
void AddPlaces(std::vector<FieldInfo>& fields, std::span<const FieldPlace> places, const void* space,
               std::size_t start);

struct Anything {
    template <class T> constexpr operator T() const noexcept;
};

template <class T, std::size_t... I> constexpr bool TakesInitialisers(std::index_sequence<I...>) {
    return requires { T{(void(I), Anything{})...}; };
}

// One more than the most where there are too many.
template <class T, std::size_t Low = 0, std::size_t High = MaxFields + 1>
constexpr std::size_t CountFields() {
    if constexpr (Low == High) {
        return Low;
    } else {
        constexpr std::size_t middle = (Low + High + 1) / 2;
        if constexpr (TakesInitialisers<T>(std::make_index_sequence<middle>{}))
            return CountFields<T, middle, High>();
        else
            return CountFields<T, Low, middle - 1>();
    }
}

template <std::size_t Count> struct FieldNames;

// The first field is on its own, so that all others can follow a comma: f_0, f00, f01 … f09, f10 …
#define ONES_0(X, Tens)
#define ONES_1(X, Tens) , X(Tens##0)
#define ONES_2(X, Tens) ONES_1(X, Tens), X(Tens##1)
#define ONES_3(X, Tens) ONES_2(X, Tens), X(Tens##2)
#define ONES_4(X, Tens) ONES_3(X, Tens), X(Tens##3)
#define ONES_5(X, Tens) ONES_4(X, Tens), X(Tens##4)
#define ONES_6(X, Tens) ONES_5(X, Tens), X(Tens##5)
#define ONES_7(X, Tens) ONES_6(X, Tens), X(Tens##6)
#define ONES_8(X, Tens) ONES_7(X, Tens), X(Tens##7)
#define ONES_9(X, Tens) ONES_8(X, Tens), X(Tens##8)
#define ONES_10(X, Tens) ONES_9(X, Tens), X(Tens##9)

#define TENS_0(X)
#define TENS_1(X) ONES_10(X, 0)
#define TENS_2(X) TENS_1(X) ONES_10(X, 1)
#define TENS_3(X) TENS_2(X) ONES_10(X, 2)
#define TENS_4(X) TENS_3(X) ONES_10(X, 3)
#define TENS_5(X) TENS_4(X) ONES_10(X, 4)
#define TENS_6(X) TENS_5(X) ONES_10(X, 5)
#define TENS_7(X) TENS_6(X) ONES_10(X, 6)
#define TENS_8(X) TENS_7(X) ONES_10(X, 7)
#define TENS_9(X) TENS_8(X) ONES_10(X, 8)
#define TENS_10(X) TENS_9(X) ONES_10(X, 9)
#define TENS_11(X) TENS_10(X) ONES_10(X, 10)
#define TENS_12(X) TENS_11(X) ONES_10(X, 11)
#define TENS_13(X) TENS_12(X) ONES_10(X, 12)
#define TENS_14(X) TENS_13(X) ONES_10(X, 13)
#define TENS_15(X) TENS_14(X) ONES_10(X, 14)

#define FIELD(Number) f##Number
#define FIELD_PLACE(Number) PlaceOf<&f##Number>()
#define FIELDS(X, Tens, Ones) X(_0) TENS_##Tens(X) ONES_##Ones(X, Tens)

#define FIELD_NAMES(Tens, Ones)                                                                              \
    template <> struct FieldNames<Tens * 10 + Ones + 1> {                                                    \
        template <class T> static void Add(std::vector<FieldInfo>& fields, std::size_t start) {              \
            auto& [FIELDS(FIELD, Tens, Ones)] = Somewhere<T>.Value;                                          \
            static constexpr FieldPlace places[] = {FIELDS(FIELD_PLACE, Tens, Ones)};                        \
            AddPlaces(fields, places, &Somewhere<T>, start);                                                 \
        }                                                                                                    \
    };
#define TEN_FIELD_NAMES(Tens)                                                                                \
    FIELD_NAMES(Tens, 0)                                                                                     \
    FIELD_NAMES(Tens, 1)                                                                                     \
    FIELD_NAMES(Tens, 2)                                                                                     \
    FIELD_NAMES(Tens, 3)                                                                                     \
    FIELD_NAMES(Tens, 4)                                                                                     \
    FIELD_NAMES(Tens, 5)                                                                                     \
    FIELD_NAMES(Tens, 6)                                                                                     \
    FIELD_NAMES(Tens, 7)                                                                                     \
    FIELD_NAMES(Tens, 8)                                                                                     \
    FIELD_NAMES(Tens, 9)

TEN_FIELD_NAMES(0)
TEN_FIELD_NAMES(1)
TEN_FIELD_NAMES(2)
TEN_FIELD_NAMES(3)
TEN_FIELD_NAMES(4)
TEN_FIELD_NAMES(5)
TEN_FIELD_NAMES(6)
TEN_FIELD_NAMES(7)
TEN_FIELD_NAMES(8)
TEN_FIELD_NAMES(9)
TEN_FIELD_NAMES(10)
TEN_FIELD_NAMES(11)
TEN_FIELD_NAMES(12)
TEN_FIELD_NAMES(13)
TEN_FIELD_NAMES(14)
TEN_FIELD_NAMES(15)

} // namespace engine
