// Changes a row of the tables while it lives. Client and server each have their own.
#pragma once

namespace inn {

template <class Row> class ChangedRow {
public:
    explicit ChangedRow(const Row& row) : row(const_cast<Row&>(row)), original(row) {}
    ChangedRow(const ChangedRow&) = delete;
    ~ChangedRow() { row = original; }
    Row* operator->() const { return &row; }

private:
    Row& row;
    Row original;
};

} // namespace inn
