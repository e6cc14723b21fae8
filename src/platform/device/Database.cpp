/*
 * Wraps an SQLite connection so that statements are prepared, bound, stepped and finalized in one
 * place, query. execute is a query that ignores its rows, and transaction brackets a caller's work
 * with BEGIN and COMMIT through execute. SQLite's result codes pass through check, which turns a
 * failure into an exception carrying the file name and SQLite's message.
 */
#include "platform/device/Database.h"

#include <sqlite3.h>

#include "base/Error.h"
#include "platform/device/FileUtils.h"

namespace {

// Integers are tested before numbers in general, so that they bind as 64-bit integers and lose no
// digits in a double. Booleans bind as 0 or 1.
int bindValue(sqlite3_stmt* statement, int position, const Json& value) {
    if (value.isNull()) return sqlite3_bind_null(statement, position);
    if (value.isBool()) return sqlite3_bind_int(statement, position, value.asBool());
    if (value.isInteger()) return sqlite3_bind_int64(statement, position, value.asInteger());
    if (value.isNumber()) return sqlite3_bind_double(statement, position, value.asNumber());
    const std::string& text = value.asText();
    // SQLITE_STATIC means SQLite keeps the pointer and copies nothing, so the Json must outlive
    // the statement. query ensures this by finalizing before it returns.
    return sqlite3_bind_text64(statement, position, text.data(), text.size(), SQLITE_STATIC, SQLITE_UTF8);
}

}  // namespace

bool Database::Row::isNull(int column) const {
    return sqlite3_column_type(_statement, column) == SQLITE_NULL;
}

std::int64_t Database::Row::integer(int column) const {
    return sqlite3_column_int64(_statement, column);
}

double Database::Row::real(int column) const {
    return sqlite3_column_double(_statement, column);
}

std::string Database::Row::text(int column) const {
    // The text must be fetched before its byte count, since the fetch may convert the value. The
    // count keeps zero bytes inside the text; a null column reads as empty.
    const auto* text = reinterpret_cast<const char*>(sqlite3_column_text(_statement, column));
    return text ? std::string(text, sqlite3_column_bytes(_statement, column)) : std::string();
}

Database::Database(const std::filesystem::path& file, Mode mode) : _name(file), _handle(nullptr, sqlite3_close) {
    int flags = mode == Mode::ReadOnly ? SQLITE_OPEN_READONLY : SQLITE_OPEN_READWRITE;
    if (mode == Mode::Create) {
        flags |= SQLITE_OPEN_CREATE;
        // SQLite creates a missing file but not the folders above it.
        createFolder(file.parent_path());
    }
    sqlite3* handle = nullptr;
    const int result = sqlite3_open_v2(file.c_str(), &handle, flags, nullptr);
    // SQLite usually hands out a handle even when opening fails. Owning it before the check gets
    // it closed and lets check read its message.
    _handle.reset(handle);
    check(result == SQLITE_OK);
    execute("PRAGMA trusted_schema = OFF");  // file lists come from the update server
}

int Database::execute(std::string_view sql, const Json::Array& parameters) {
    query(sql, parameters, [](const Row&) {});
    // SQLite counts the latest INSERT, UPDATE or DELETE on this connection, so the number has
    // meaning after one of those.
    return sqlite3_changes(_handle.get());
}

void Database::query(std::string_view sql, const Json::Array& parameters,
                     const std::function<void(const Row&)>& visit) {
    sqlite3_stmt* statement = nullptr;
    const char* rest = nullptr;
    check(sqlite3_prepare_v2(_handle.get(), sql.data(), static_cast<int>(sql.size()), &statement, &rest) == SQLITE_OK);
    // Finalizes the statement on each way out, also when a check or the visitor throws.
    const std::unique_ptr<sqlite3_stmt, int (*)(sqlite3_stmt*)> owner(statement, sqlite3_finalize);
    // Preparing compiles the first statement only and points rest behind it. "SELECT 1; " leaves a
    // blank and passes; "SELECT 1; SELECT 2" is refused before anything runs.
    require(sql.find_first_not_of(" \n;", rest - sql.data()) == sql.npos, "more than one statement: {}", sql);
    require(sqlite3_bind_parameter_count(statement) == std::ssize(parameters), "wrong count of parameters: {}", sql);
    // SQLite numbers parameters from 1, the array from 0.
    for (int i = 0; i < std::ssize(parameters); ++i) check(bindValue(statement, i + 1, parameters[i]) == SQLITE_OK);

    // The Row reads the statement's current row, so a visitor must copy what it needs and not keep
    // the Row.
    int result = 0;
    while ((result = sqlite3_step(statement)) == SQLITE_ROW) visit(Row(statement));
    check(result == SQLITE_DONE);
}

void Database::transaction(const std::function<void()>& work) {
    // Stands outside the try because a failed BEGIN leaves nothing of ours to roll back. SQLite
    // does not nest BEGIN, so calling transaction inside work throws.
    execute("BEGIN");
    try {
        work();
        execute("COMMIT");
    } catch (...) {
        // Goes around execute, which could throw: SQLite may have rolled back already, and the
        // first exception must be the one that reaches the caller.
        sqlite3_exec(_handle.get(), "ROLLBACK", nullptr, nullptr, nullptr);
        throw;
    }
}

void Database::check(bool succeeded) const {
    // The message belongs to the latest call on the connection, so check has to follow the failed
    // call directly.
    if (!succeeded) fail("{}: {}", _name, sqlite3_errmsg(_handle.get()));
}
