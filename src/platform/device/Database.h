#pragma once

#include <filesystem>
#include <functional>

#include "base/Json.h"

/// An SQLite file. Values reach a statement only as parameters bound to its "?" marks, and are null, numbers or texts.
/// Every failure throws.
class Database {
public:
    enum class Mode { ReadOnly, ReadWrite, Create };

    /// The row that a query stands on; columns count from 0 and convert as SQLite does.
    class Row {
    public:
        explicit Row(struct sqlite3_stmt* statement) : _statement(statement) {}
        bool isNull(int column) const;
        std::int64_t integer(int column) const;
        double real(int column) const;
        std::string text(int column) const;

    private:
        sqlite3_stmt* _statement;
    };

    Database(const std::filesystem::path& file, Mode mode);

    /// Runs one statement and tells how many rows it changed.
    int execute(std::string_view sql, const Json::Array& parameters = {});
    void query(std::string_view sql, const Json::Array& parameters, const std::function<void(const Row&)>& visit);
    /// All of the work or, when it throws, none.
    void transaction(const std::function<void()>& work);

private:
    void check(bool succeeded) const;

    std::string _name;
    std::unique_ptr<struct sqlite3, int (*)(sqlite3*)> _handle;
};
