/*
 * Checks the data helpers: an observable value, a weighted list, a dictionary stored as JSON, and
 * a grid vector. Each test builds its own objects and compares what listeners heard or what a draw
 * returned with fixed results. The weighted draws run on numbers from 0 to 1, so they can be
 * repeated exactly; a host is opened only for the draw that is given no number.
 */
using Kiln;
using Newtonsoft.Json;
using QuenMark.Utils.KilnData;

namespace Quenmark.Tests.Utils;

public sealed class KilnDataTests
{
    [Fact]
    public void DataTellsOfEveryAssignment()
    {
        List<int> heard = [];
        Data<int> data = new(5);
        data.ReadInfo.OnChange += heard.Add;
        data.Value = 5;
        data.SetWithoutNotify(6);
        // The assigned 5 equals the starting value and is heard all the same, so the setter does
        // not compare; the silent 6 is not heard until Notify sends the current value.
        Assert.Equal([5], heard);
        data.Notify();
        data.ReadInfo.OnChange -= heard.Add;
        data.Value = 7;
        Assert.Equal([5, 6], heard);
        Assert.Equal(7, data + 0);
        Assert.Equal("", new Data<string?>(null).ReadInfo.ToString());
    }

    [Fact]
    public void ChangesMakeNoGarbage()
    {
        int sum = 0;
        Data<int> data = new(0);
        for (int i = 0; i < 3; i++)
        {
            data.OnChange += value => sum += value;
        }
        // This first run lets one-time allocations happen before the measuring starts.
        Change(10);
        long before = GC.GetAllocatedBytesForCurrentThread();
        Change(10_000);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);

        void Change(int times)
        {
            for (int i = 0; i < times; i++)
            {
                data.Value = 1;
            }
        }
    }

    [Fact]
    public void AnEntryIsDrawnAsOftenAsItsWeightSays()
    {
        Assert.Equal("aaabbccccc", Draw(("a", 3), ("b", 2), ("none", 0), ("less", -3), ("c", 5)));
        Assert.Equal("aaaaab", Draw(("a", 5), ("b", 1)));

        static string Draw(params (string Value, int Weight)[] entries)
        {
            WeightRangeList<string> list = new();
            Array.ForEach(entries, entry => list.Add(entry.Weight, entry.Value));
            int sum = entries.Sum(static entry => Math.Max(0, entry.Weight));
            // At exactly 1 the draw must still land on the last entry instead of running past the
            // end.
            Assert.Equal(entries[^1].Value, list.Evaluate(1, removeSelected: false));
            // Draws at the middle of each weight unit avoid the borders: with sum 10, i = 3 gives
            // 0.35, which is 3.5 units and falls into b's span from 3 to 5.
            return string.Concat(Enumerable.Range(0, sum).Select(i => list.Evaluate((i + 0.5f) / sum, removeSelected: false)));
        }
    }

    [Fact]
    public void WhatIsDrawnCanLeaveTheList()
    {
        using HeadlessHost host = new();
        WeightRangeList<string> list = new();
        list.Add(1, "a");
        list.Add(4, "b");
        // Of the total weight 5, 0.5 reaches 2.5, beyond a's single unit. Once b is removed, only
        // a is left for the random draw.
        Assert.Equal("b", list.Evaluate(0.5f, removeSelected: true));
        Assert.Equal("a", list.Evaluate(removeSelected: true));
        Assert.True(list.IsEmpty);
        Assert.Null(list.Evaluate(removeSelected: false));
    }

    [Fact]
    public void ADictionaryIsStoredAsTwoLists()
    {
        Names names = new() { [new DateOnly(2026, 5, 1)] = "May" };
        string json = JsonConvert.SerializeObject(names);
        Assert.Equal("""{"keyData":["2026-05-01"],"valueData":["May"]}""", json);
        // The repeated key keeps its later value, c, and the fourth key is dropped because it has
        // no value beside it.
        Names read = JsonConvert.DeserializeObject<Names>(
            """{"keyData":["2026-05-01","2026-06-01","2026-05-01","2026-07-01"],"valueData":["a","b","c"]}""")!;
        Assert.Equal(["c", "b"], read.Values);
    }

    [Fact]
    public void AGridIsCountedRowByRow()
    {
        // Index 7 in rows of 3 is row 7 / 3 = 2, column 7 % 3 = 1.
        IntVector2 place = IntVector2.MatrixPosition(7, 3);
        Assert.Equal("(2, 1)", place.ToString());
        Assert.Equal(new IntVector2(2, 1), place);
        Assert.False(place.Equals(null as object));
        Assert.Single(new HashSet<IntVector2> { place, new(2, 1) });
    }

    private sealed class Names : KilnSerializedDictionary<DateOnly, string>;
}
