/*
 * Walks the public properties of a particle system by reflection and keeps those whose value is a
 * curve. GetAllParticleSystemCurves starts the walk, Collect goes one level down into other
 * values, and Curves shows the last result, empty until then.
 */
using System.Reflection;
using Kiln;

namespace QuenMark.Utils;

/// <summary>Lists the curves of the particle system that it sits on, for whoever looks into one.</summary>
public sealed class ParticleSystemCurveGetter : Trait
{
    private List<CurveInfo> _curves = [];

    public IReadOnlyList<CurveInfo> Curves => _curves;

    public void GetAllParticleSystemCurves()
    {
        // A new list each time, so a list handed out earlier does not change.
        _curves = [];
        Collect((Particles)Node, "", depth: 0);
    }

    private void Collect(object owner, string parentName, int depth)
    {
        foreach (PropertyInfo property in owner.GetType().GetProperties(BindingFlags.Public | BindingFlags.Instance))
        {
            // An indexer cannot be read without arguments.
            if (property.IsDefined(typeof(ObsoleteAttribute)) || property.GetIndexParameters() is not [])
            {
                continue;
            }
            object? value = Read(property, owner);
            if (value is ParticleValue { Mode: ParticleValueMode.Curve or ParticleValueMode.BetweenCurves } curve)
            {
                // A curve on the particle system itself gets an empty parent, as in ".Rate"; one
                // level down it is "Settings.Rate".
                _curves.Add(new CurveInfo($"{parentName}.{property.Name}", curve));
            }
            else if (value is not null && depth == 0)
            {
                Collect(value, property.Name, depth + 1);
            }
        }
    }

    private static object? Read(PropertyInfo property, object owner)
    {
        try
        {
            return property.GetValue(owner);
        }
        catch (TargetInvocationException)
        {
            return null; // not every property can be read at every time
        }
    }

    public sealed record CurveInfo(string Name, ParticleValue Curve);
}
