#include "data/constants/VornhollowConstantSpecManager.h"

#include "data/constants/VornhollowConstants.h"
#include "data/tables/SpecMap.h"
#include "engine/records/Derive.h"

#include <charconv>

namespace inn {

// A row of the table.
struct VornhollowConstantSpec {
    Text UniqueName;   // the field
    Text Type;         // "int" or "float"
    Text DefaultValue; // in decimal
};

namespace {

TunableNumbers numbers;

template <class T> bool Read(std::string_view text, void* field) {
    const auto [end, error] =
        std::from_chars(text.data(), text.data() + text.size(), *static_cast<T*>(field));
    return error == std::errc() && end == text.data() + text.size();
}

bool Fill(const FieldInfo& field, const VornhollowConstantSpec& row) {
    if (field.Type->Kind == TypeKind::Float)
        return row.Type == "float" && Read<float>(row.DefaultValue, field.In(&numbers));
    return row.Type != "float" && row.Type != "double" && row.Type != "long" &&
           Read<int>(row.DefaultValue, field.In(&numbers));
}

} // namespace

const TunableNumbers& VornhollowConstants = numbers;

VornhollowConstantSpecManager::VornhollowConstantSpecManager(std::string_view table) {
    const SpecLoader<VornhollowConstantSpec> specs(table);
    const SpecMap<VornhollowConstantSpec, &VornhollowConstantSpec::UniqueName> byName(specs,
                                                                                      Repeated::Replaces);
    for (const FieldInfo& field : RecordOf<TunableNumbers>().Fields()) {
        if (!byName.Find(field.Name) && field.Name.starts_with("Int_")) {
            field.Type->Reset(field.In(&numbers));
            continue;
        }
        const VornhollowConstantSpec& row = byName.Need("LConstant ERROR : {0}", field.Name);
        if (!Fill(field, row))
            throw std::runtime_error(Format("LConstant ERROR : {0} is {1}, not \"{2}\" as {3}.", field.Name,
                                            field.Type->Name(), row.DefaultValue, row.Type));
    }
}

} // namespace inn

DESCRIBE(inn::VornhollowConstantSpec);
DESCRIBE(inn::TunableNumbers);
