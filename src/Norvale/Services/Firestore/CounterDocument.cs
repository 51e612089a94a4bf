using Newtonsoft.Json;
using QuenMark.Firebase.Firestore;

namespace Norvale.Services.Firestore;

/// <summary>A part of a count that many players raise at once.</summary>
public sealed class CounterDocument : FirestoreDocument<CounterDocument>
{
    [JsonProperty] public int Value { get; set; }

    public Task Increment() => IncrementField(nameof(Value), 1);

    public Task SetField(int value) => UpdateField(nameof(Value), value);

    public override void OnDataLoad(CounterDocument source) => Value = source.Value;
}
