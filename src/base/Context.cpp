#include "base/Context.h"

#include <boost/core/demangle.hpp>

#include "base/ContextPause.h"
#include "base/Error.h"

namespace {
// Per thread, so that a worker which logs or fails can never reach into the game's state.
thread_local Context* currentContext = nullptr;
}  // namespace

std::string typeName(const std::type_info& type) {
    return boost::core::demangle(type.name());
}

Context::Context() : _previous(std::exchange(currentContext, this)) {}

Context::~Context() {
    releaseServices();
    currentContext = _previous;
}

Context& Context::current() {
    require(currentContext, "no client is running");
    return *currentContext;
}

Context* Context::tryCurrent() {
    return currentContext;
}

void Context::store(TypeKey key, std::shared_ptr<void> service) {
    remove(key);
    _services.emplace(key, std::move(service));
    _order.push_back(key);
}

void* Context::find(TypeKey key) const {
    const auto found = _services.find(key);
    return found == _services.end() ? nullptr : found->second.get();
}

void Context::remove(TypeKey key) {
    // Taken out first and released last: a service that is going away can no longer be found.
    const auto removed = _services.extract(key);
    if (removed) std::erase(_order, key);
}

void Context::releaseServices() {
    while (!_order.empty()) remove(_order.back());
}

void Context::failMissing(const std::type_info& type) {
    fail("{} does not exist yet", typeName(type));
}

ContextPause::ContextPause() : _paused(std::exchange(currentContext, nullptr)) {}

ContextPause::~ContextPause() {
    currentContext = _paused;
}
