/*
 * Describes a `LocaleContainer` as a plain object whose format name makes
 * `LocaleContainerJsonSchemaValidator` check its content.
 */
using Norvale.RemoteConfig;

namespace Norvale.Services.Json;

public sealed class LocaleContainerJsonSpecGenerationProvider : IJsonSchemaProvider
{
    public bool CanProvide(Type type) => type == typeof(LocaleContainer);

    public JsonSchema Provide() => new() { Type = JsonSchemaType.Object, Format = JsonSchemaConsts.Format.LocaleContainer };
}
