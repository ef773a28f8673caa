/*
 * Holds the stakes of the lobby's tables in one list, where a row's position is the table number.
 * MaxValue is a column taken from that list once, while getchipsValues copies a row's chips into a
 * new array on each call, so a caller may change what it gets. The two treat unknown numbers
 * differently: getchipsValues answers -1 or 38 with the chips of row 37, whereas MaxValue throws
 * for an index outside 0 to 37. Inserting a row shifts the numbers of all rows after it.
 */
namespace Vantrel.Table;

/// <summary>The chips and the maximum of each of the lobby's tables.</summary>
public static class GameValues
{
    /// <summary>
    /// The units are long because an int ends near 2.1 billion, below most of the higher tables.
    /// They are whole numbers, so one and a half million is written 1500 * K.
    /// </summary>
    private const long K = 1_000, M = 1_000 * K, B = 1_000 * M, T = 1_000 * B;

    // Some racks repeat a value or do not rise from left to right; that is how those tables are stocked.
    private static readonly (long[] Chips, long Maximum)[] s_Tables =
    [
        //     low       mid      high       777    maximum      table
        ([      10,       20,       30,       50],    1 * K), // 0
        ([      10,       50,      100,      200],    5 * K), // 1
        ([      50,      100,      200,      500],   10 * K), // 2
        ([     100,      500,    1 * K,    2 * K],   50 * K), // 3
        ([     500,    1 * K,    2 * K,    5 * K],  100 * K), // 4
        ([   1 * K,    2 * K,    5 * K,   10 * K],  200 * K), // 5
        ([   1 * K,    2 * K,    5 * K,   10 * K],  300 * K), // 6
        ([   1 * K,    5 * K,   10 * K,   20 * K],  400 * K), // 7
        ([   1 * K,    5 * K,   10 * K,   25 * K],  500 * K), // 8
        ([   1 * K,    5 * K,   10 * K,   30 * K],  600 * K), // 9
        ([   5 * K,   10 * K,   20 * K,   50 * K],    1 * M), // 10
        ([   5 * K,   10 * K,   20 * K,   50 * K], 1500 * K), // 11
        ([  10 * K,   20 * K,   50 * K,  100 * K],    2 * M), // 12
        ([  10 * K,   50 * K,  100 * K,  200 * K],    5 * M), // 13
        ([  10 * K,   50 * K,   10 * K,  500 * K],   10 * M), // 14
        ([ 100 * K,  200 * K,  500 * K,    1 * M],   20 * M), // 15
        ([ 200 * K,  500 * K,    1 * M, 1500 * K],   30 * M), // 16
        ([ 200 * K,  500 * K,    1 * M,    2 * M],   40 * M), // 17
        ([ 200 * K,  500 * K,    1 * M,    2 * M],   50 * M), // 18
        ([ 500 * K,    1 * M,    2 * M,    3 * M],   60 * M), // 19
        ([ 500 * K,    1 * M,    2 * M,    3 * M],   75 * M), // 20
        ([   1 * M,    2 * M,    3 * M,    5 * M],  100 * M), // 21
        ([   1 * M,    2 * M,    5 * M,   10 * M],  200 * M), // 22
        ([   1 * M,    2 * M,    5 * M,   10 * M],  300 * M), // 23
        ([   2 * M,    5 * M,   10 * M,   20 * M],  500 * M), // 24
        ([  10 * M,   20 * M,   30 * M,   50 * M],    1 * B), // 25
        ([  20 * M,   50 * M,  100 * M,  200 * M],    5 * B), // 26
        ([ 100 * M,  200 * M,  300 * M,  500 * M],   10 * B), // 27
        ([ 500 * M,    1 * B,    3 * B,    2 * B],   50 * B), // 28
        ([   1 * B,    2 * B,    3 * B,    5 * B],  100 * B), // 29
        ([  10 * B,   30 * B,   50 * B,   10 * B],  250 * B), // 30
        ([   5 * B,   10 * B,   30 * B,   20 * B],  500 * B), // 31
        ([  10 * B,   20 * B,   30 * B,   50 * B],    1 * T), // 32
        ([ 100 * B,  200 * B,  300 * B,  200 * B],    5 * T), // 33
        ([ 100 * B,  200 * B,  300 * B,  500 * B],   10 * T), // 34
        ([   1 * T,    2 * T,    3 * T,    2 * T],   50 * T), // 35
        ([   1 * T,    2 * T,    3 * T,    5 * T],  100 * T), // 36
        ([   1 * T,    2 * T,    5 * T,   10 * T],  200 * T), // 37
    ];

    /// <summary>
    /// Must stay below s_Tables: static fields are set in written order, and above it the list
    /// would still be null. Only the reference is read-only; a write to an element would be seen by
    /// every reader.
    /// </summary>
    public static readonly long[] MaxValue = [.. s_Tables.Select(table => table.Maximum)];

    /// <summary>The four chips of a table; an unknown table gets those of the highest.</summary>
    public static long[] getchipsValues(int tableno) =>
        [.. s_Tables[tableno >= 0 && tableno < s_Tables.Length ? tableno : ^1].Chips];
}
