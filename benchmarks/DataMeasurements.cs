/*
 * Measures two things beside their bare counterparts: telling listeners about a changed value, and
 * reading stored values through DataServices.Local. For the first, the same delegate is called
 * directly and through Data. For the second, MeasureReading stores a mix of five kinds of value,
 * then compares the service's typed getters with looking up the same keys in the host's
 * preferences and parsing the text by hand. The host has to exist before the values are stored,
 * since its preferences are what the bare side reads.
 */
using System.Globalization;
using Kiln;
using Newtonsoft.Json;
using Norvale.Services;
using Norvale.Services.Json;
using QuenMark.Utils.KilnData;

namespace Norvale.Benchmarks;

/// <summary>Values that others watch, and values that are stored.</summary>
public sealed class DataMeasurements : Measurement
{
    /// <summary>
    /// Stored has to be a multiple of Kinds, as the loops below use keys i to i + 4 in steps of
    /// five. 1000 gives 200 values of each kind.
    /// </summary>
    private const int Changes = 10_000, Kinds = 5, Stored = 1000;

    private int _heard;

    public override string Name => "data";

    public override void Run()
    {
        using HeadlessHost host = new();
        MeasureChanges();
        MeasureReading(host.Preferences);
    }

    private void MeasureChanges()
    {
        // The sum just gives the listener something to do. It is not reported.
        Action<int> listener = value => _heard += value;
        Data<int> data = new(0);
        for (int i = 0; i < 3; i++)
        {
            data.OnChange += listener;
        }
        Stopwatches.Time($"{Changes} changes, 3 listeners: bare calls", () =>
        {
            // 30,000 direct calls, as many as 10,000 changes make with three listeners.
            for (int i = 0; i < Changes * 3; i++)
            {
                listener(i);
            }
        });
        Stopwatches.Time($"{Changes} changes, 3 listeners: Data", () =>
        {
            for (int i = 0; i < Changes; i++)
            {
                data.Value = i;
            }
        });
    }

    private static void MeasureReading(Preferences preferences)
    {
        var local = DataServices.Local;
        string[] keys = [.. Enumerable.Range(0, Stored).Select(static i => $"_Value{i}")];
        for (int i = 0; i < Stored; i += Kinds)
        {
            // The order of kinds within a group of five is repeated in Parse and Read. Changing it
            // here alone would make them read a key as the wrong type.
            local.SetInt(keys[i], i);
            local.SetString(keys[i + 1], "en");
            local.SetFloat(keys[i + 2], i / 7f);
            local.SetDateTime(keys[i + 3], new DateTime(2026, 5, 1).AddHours(i));
            local.SetObject(keys[i + 4], new MinMaxData(i, i + 1));
        }
        JsonSerializerSettings settings = JsonTools.GetDefaultSerializerSettings();
        Stopwatches.Compare($"{Stored} stored values (bare: looked up, parsed)", Parse, Read);

        // Knows the stored form of each kind: numbers as invariant text, a date as a whole number,
        // an object as JSON. If the service stores one differently, this has to follow or the
        // parsing may fail. The frame number is there for Compare and has no effect.
        void Parse(int frame)
        {
            for (int i = 0; i < Stored; i += Kinds)
            {
                int.Parse(preferences.GetText(keys[i]), CultureInfo.InvariantCulture);
                preferences.GetText(keys[i + 1]);
                float.Parse(preferences.GetText(keys[i + 2]), CultureInfo.InvariantCulture);
                long.Parse(preferences.GetText(keys[i + 3]), CultureInfo.InvariantCulture);
                JsonConvert.DeserializeObject<MinMaxData>(preferences.GetText(keys[i + 4]), settings);
            }
        }

        void Read(int frame)
        {
            for (int i = 0; i < Stored; i += Kinds)
            {
                local.GetInt(keys[i], 0);
                local.GetString(keys[i + 1], "");
                local.GetFloat(keys[i + 2], 0);
                local.GetDateTime(keys[i + 3]);
                local.GetObject<MinMaxData>(keys[i + 4]);
            }
        }
    }
}
