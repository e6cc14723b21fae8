#pragma once

namespace standin {

class Session;

/// Uses an item that grants a magic form; false for any other item.
bool useFormItem(Session& session, int tid);

}  // namespace standin
