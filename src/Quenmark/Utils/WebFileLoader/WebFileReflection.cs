using System.Collections;
using System.Reflection;

namespace QuenMark.Utils.WebFileLoader;

/// <summary>Finds the web files in the public fields of configuration objects.</summary>
public static class WebFileReflection
{
    /// <summary>
    /// Those of the object itself and of everything marked with <see cref="HasWebFilesAttribute"/>. Each object on the way
    /// that has a field for a <see cref="WebFilesContainer"/> gets one with its own files.
    /// </summary>
    public static List<WebFile> CollectWebFiles(this object objectWithData)
    {
        List<WebFile> files = [];
        FieldInfo? container = null;
        foreach (FieldInfo field in objectWithData.GetType().GetFields(BindingFlags.Public | BindingFlags.Instance))
        {
            if (field.FieldType == typeof(WebFilesContainer))
            {
                container = field;
            }
            else if (field.GetValue(objectWithData) is { } value)
            {
                files.AddRange(FilesIn(field, value));
            }
        }
        container?.SetValue(objectWithData, new WebFilesContainer(files));
        return files;
    }

    public static List<WebFile> CollectWebFilesAndStartLoad(this object objectWithData, Action<WebFile>? setupBeforeLoad = null)
    {
        List<WebFile> files = objectWithData.CollectWebFiles();
        foreach (WebFile file in files)
        {
            setupBeforeLoad?.Invoke(file);
            file.Load();
        }
        return files;
    }

    private static IEnumerable<WebFile> FilesIn(FieldInfo field, object value)
    {
        if (value is WebFile file)
        {
            return [file];
        }
        if (!field.FieldType.IsClass || !field.IsDefined(typeof(HasWebFilesAttribute)))
        {
            return [];
        }
        IEnumerable holders = value switch
        {
            IDictionary map => map.Values,
            IList list => list,
            _ => new[] { value },
        };
        return holders.Cast<object?>().Where(static holder => holder is not null).SelectMany(static holder => holder!.CollectWebFiles());
    }
}
