#pragma once

#include <memory>
#include <unordered_set>

#include "base/Context.h"

class Object;

/// Lists the objects that were made while it was a service and are still in memory, also after their client has ended.
/// Only a leak hunt provides one.
class ObjectCensus : public Service<ObjectCensus>, public std::enable_shared_from_this<ObjectCensus> {
public:
    const std::unordered_set<const Object*>& objects() const { return _objects; }

private:
    friend class Object;
    std::unordered_set<const Object*> _objects;
};
