// texts DATA FILE: writes the English table of all texts in the data folder.
#include "core/text_table.h"

#include <fstream>
#include <iostream>

int main(int count, char** arguments) {
    if (count != 3) {
        std::cerr << "usage: texts DATA FILE\n";
        return 2;
    }
    // What is missing doesn't stop the build: a text can be tried before it is translated. The checks insist on it.
    const TextTable table = TextTable::gather(arguments[1]);
    for (const std::string& problem : table.problems) std::cerr << problem << '\n';
    std::ofstream out(arguments[2], std::ios::binary);
    out << table.json();
    return out.flush() ? 0 : 1;
}
