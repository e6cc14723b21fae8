/*
 * Passes the command line on and returns the program's exit code.
 */
#include "Client.h"

int main(int count, char** arguments) {
    return runClient(count, arguments);
}
