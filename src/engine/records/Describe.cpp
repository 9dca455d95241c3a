/*
 * Builds the descriptions of records, finds their fields by name and spells out the names of
 * types. A RecordInfo files its fields in a hash table when it is constructed, and lookups
 * afterwards only read it.
 */
#include "engine/records/Describe.h"

#include "engine/records/FieldNames.h"

#include <bit>
#include <functional>
#include <stdexcept>

namespace engine {

// Follows Item and Key recursively, as in "Map<int, List<ItemInfo>>"; a shared record goes by the
// name of its item.
std::string TypeInfo::Name() const {
    switch (Kind) {
    case TypeKind::Bool: return "bool";
    case TypeKind::Int: return "int";
    case TypeKind::Int64: return "int64";
    case TypeKind::Float: return "float";
    case TypeKind::Double: return "double";
    case TypeKind::Text:
    case TypeKind::String: return "string";
    case TypeKind::Enum: return std::string(Enum().Name());
    case TypeKind::Scalar: return std::string(Scalar().Name);
    case TypeKind::Record: return std::string(Record().Name());
    case TypeKind::Shared: return Item->Name();
    case TypeKind::List: return "List<" + Item->Name() + ">";
    case TypeKind::Map: return "Map<" + Key->Name() + ", " + Item->Name() + ">";
    case TypeKind::Json: return "JSON";
    }
    return {};
}

void AddPlaces(std::vector<FieldInfo>& fields, std::span<const FieldPlace> places, const void* space,
               std::size_t start) {
    // A field 8 bytes into a record that begins at 16 gets the offset 24.
    for (const FieldPlace& field : places)
        fields.push_back({field.Name, field.Type, start + BytesBetween(space, field.Place)});
}

// 3 fields ask for 7 slots and get 8. A power of two lets SlotOf() wrap with a mask, and the free
// slots end its search. `slots` is sized from `fields`, which must stay declared before it.
RecordInfo::RecordInfo(std::string_view name, std::vector<FieldInfo> described, RecordMaker maker)
    : name(name), fields(std::move(described)), maker(maker), slots(std::bit_ceil(2 * fields.size() + 1)) {
    for (std::size_t i = 0; i < fields.size(); ++i) {
        auto& slot = slots[SlotOf(fields[i].Name)];
        if (slot != 0)
            throw std::logic_error(std::string(name) + " has two fields " + std::string(fields[i].Name));
        slot = static_cast<std::uint16_t>(i + 1);
    }
}

const FieldInfo* RecordInfo::Find(std::string_view field) const {
    const auto place = slots[SlotOf(field)];
    return place == 0 ? nullptr : &fields[place - 1u];
}

// Where the name stands, or the free slot where it would.
std::size_t RecordInfo::SlotOf(std::string_view field) const {
    const auto mask = slots.size() - 1;
    auto slot = std::hash<std::string_view>{}(field)&mask;
    // Steps past other names, from the last slot on to the first.
    while (slots[slot] != 0 && fields[slots[slot] - 1u].Name != field)
        slot = (slot + 1) & mask;
    return slot;
}

} // namespace engine
