#pragma once

#include <iterator>
#include <stdexcept>
#include <string>
#include <vector>

#include <fmt/format.h>

/// The calls that led to a point. Taking one is cheap; turning it into text is not.
class StackTrace {
public:
    static StackTrace here();
    std::string toString() const;

private:
    std::vector<const void*> _frames;
};

/// What our own code throws. It ends the current entry from the platform and is reported there; see `guard`.
class Error : public std::runtime_error {
public:
    explicit Error(const std::string& message) : std::runtime_error(message), _trace(StackTrace::here()) {}
    const StackTrace& trace() const { return _trace; }

private:
    StackTrace _trace;
};

[[noreturn]] void failWith(fmt::string_view format, fmt::format_args args);

template <class... Args>
[[noreturn]] void fail(fmt::format_string<Args...> format, Args&&... args) {
    failWith(format, fmt::make_format_args(args...));
}

/// The assertion of this code base: it holds in every build, and throws.
template <class Condition, class... Args>
void require(const Condition& condition, fmt::format_string<Args...> format, Args&&... args) {
    if (!condition) [[unlikely]]
        failWith(format, fmt::make_format_args(args...));
}

/// The element at a 0-based index that came from a packet or a table; null when there is none.
template <class List>
auto tryAt(List& list, long long index) -> decltype(&list[0]) {
    return index >= 0 && index < std::ssize(list) ? &list[static_cast<std::size_t>(index)] : nullptr;
}

/// As `tryAt`, but a missing element is an error.
template <class List>
auto& at(List& list, long long index) {
    auto* element = tryAt(list, index);
    require(element, "index {} is outside a list of {}", index, std::size(list));
    return *element;
}

/// The element at a 0-based index, or the fallback.
template <class List>
typename List::value_type atOr(const List& list, long long index, typename List::value_type fallback = {}) {
    auto* element = tryAt(list, index);
    return element ? *element : fallback;
}

/// Hands the exception being handled, with its trace, to the error handler of the `Logger`.
void reportCurrentException() noexcept;

/// The protected call: runs `work`, reports whatever it throws, and tells whether it ran to its end.
template <class Work>
bool guard(Work&& work) noexcept {
    try {
        work();
        return true;
    } catch (...) {
        reportCurrentException();
        return false;
    }
}
