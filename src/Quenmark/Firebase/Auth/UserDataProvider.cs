using Kiln;
using Newtonsoft.Json;

namespace QuenMark.Firebase.Auth;

/// <summary>A record that is remembered.</summary>
public interface IData<out T>
{
    T CurrentData { get; }

    void Save();
}

/// <summary>Remembers who is signed in.</summary>
public sealed class UserDataProvider : IData<UserData>
{
    private const string SignInDataKey = "singIn_data";

    public UserData CurrentData { get; } = Load();

    public void Save() => Host.Current.Preferences.SetText(SignInDataKey, JsonConvert.SerializeObject(CurrentData));

    private static UserData Load()
    {
        try
        {
            return JsonConvert.DeserializeObject<UserData>(Host.Current.Preferences.GetText(SignInDataKey)) ?? new UserData();
        }
        catch (JsonException failure)
        {
            Host.Current.Log.Write($"The remembered account cannot be read: {failure.Message}", LogKind.Warning);
            return new UserData();
        }
    }
}
