#pragma once

namespace device {

/// A picture passes through several large buffers, and touching fresh pages costs more than drawing it. So this has
/// the allocator keep what is freed, share it between threads, and take huge pages where the system offers them.
void tuneHeapForPictures();

}  // namespace device
