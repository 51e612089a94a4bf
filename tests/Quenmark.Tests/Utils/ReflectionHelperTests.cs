/*
 * Checks two uses of reflection on the small class family at the end: finding derived types, and
 * reaching into an object to clear its fields or call a private method.
 */
using Newtonsoft.Json;
using QuenMark.Utils.Helpers;

namespace Quenmark.Tests.Utils;

public sealed class ReflectionHelperTests
{
    [Fact]
    public void DerivedTypesAreFoundAtAnyDepth()
    {
        // The open generic Root<> must match although Middle derives from Root<int>; Leaf is found
        // through Middle.
        Assert.Equal([typeof(Middle), typeof(Leaf)], ReflectionHelper.GetAllDerivedTypes(typeof(Root<>)));
        Assert.Equal([typeof(Middle), typeof(Leaf)], ReflectionHelper.GetAllDerivedTypes(typeof(IMarked)));
    }

    [Fact]
    public void StoredFieldsAreEmptied()
    {
        Leaf leaf = new();
        ReflectionHelper.ClearPublicAndSerializedFields(leaf);
        // Number becomes 0 and the marked private _text becomes null, which leaves two spaces in a
        // row. The unmarked private _inner and the NonSerialized Passing keep 5 and 6.
        Assert.Equal("0  5 6", ReflectionHelper.CallPrivateMethod<string>(leaf, "Tell"));
        Assert.Throws<MissingMethodException>(() => ReflectionHelper.CallPrivateMethod(leaf, "Sing"));
    }

    private interface IMarked;

    private abstract class Root<T>;

    private class Middle : Root<int>, IMarked;

    private sealed class Leaf : Middle
    {
        public int Number = 3;

        [NonSerialized]
        public int Passing = 6;

        [JsonProperty]
        private string? _text = "four";

        private int _inner = 5;

        private string Tell() => $"{Number} {_text} {_inner++} {Passing}";
    }
}
