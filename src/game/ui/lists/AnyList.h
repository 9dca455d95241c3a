// A list of elements of any type, shared with whoever made it: what one side adds, the other has.
#pragma once

#include "engine/core/Ref.h"
#include "engine/records/List.h"
#include "foundation/Names.h"

#include <memory>
#include <stdexcept>
#include <string>
#include <typeinfo>

namespace inn {

// One element of it, for the length of a call.
class ListEntry {
public:
    template <class T> explicit ListEntry(T& element) : element(&element), type(&typeid(T)) {}

    // Throws where it is of another type.
    template <class T> T& As() const {
        if (*type != typeid(T))
            throw std::invalid_argument("A row for " + std::string(TypeName<T>()) +
                                        " was given something else");
        return *static_cast<T*>(element);
    }

private:
    void* element;
    const std::type_info* type;
};

class AnyList {
public:
    AnyList() = default; // empty, and of no type yet
    template <class T> AnyList(List<T> list) : items(std::make_shared<ItemsOf<T>>(std::move(list))) {}

    int Count() const { return items ? items->Count() : 0; }
    ListEntry operator[](int index) const { return items->At(index); }

    // The list itself. One of no type takes this one; one of another type throws.
    template <class T> List<T>& As() {
        if (!items)
            *this = List<T>(Empty);
        if (auto* const own = dynamic_cast<ItemsOf<T>*>(items.get()))
            return own->Items;
        throw std::invalid_argument("The list holds no " + std::string(TypeName<T>()));
    }

private:
    struct Items {
        virtual ~Items() = default;
        virtual int Count() const = 0;
        virtual ListEntry At(int index) = 0;
    };
    template <class T> struct ItemsOf : Items {
        explicit ItemsOf(List<T> list) : Items(std::move(list)) {}
        int Count() const override { return Items.Count(); }
        ListEntry At(int index) override { return ListEntry(Items[index]); }
        List<T> Items;
    };

    std::shared_ptr<Items> items;
};

} // namespace inn
