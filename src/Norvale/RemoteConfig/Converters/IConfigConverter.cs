namespace Norvale.RemoteConfig;

/// <summary>Walks the rewards of one settings object.</summary>
public interface IConfigConverter
{
    void Initialize(BaseRemoteConfigSettings configRefToConvert);

    void Convert();
}
