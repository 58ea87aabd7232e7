using System.Collections;

namespace Tarnwel.Engine.Tests;

/// <summary>A component that writes down what happens to it and can do something on each occasion.</summary>
public class Probe : Component
{
    public static readonly List<string> Told = [];
    public readonly Dictionary<string, Action> Do = [];

    /// <summary>What was told since the last question.</summary>
    public static string Take()
    {
        string told = string.Join(' ', Told);
        Told.Clear();
        return told;
    }

    public static Probe On(SceneObject o) => o.Add<Probe>();

    protected void Tell(string what)
    {
        Told.Add(Object.Name + what);
        if (Do.TryGetValue(what, out var act)) act();
    }

    public IEnumerator Steps(params object[] waits)
    {
        Tell("0");
        for (int i = 0; i < waits.Length; i++)
        {
            yield return waits[i];
            Tell((i + 1).ToString());
        }
    }

    protected internal override void OnBegin() => Tell("Begin");
    protected internal override void OnFrame() => Tell("Frame");
    protected internal override void OnLate() => Tell("Late");
    protected internal override void OnShow() => Tell("Show");
    protected internal override void OnHide() => Tell("Hide");
    protected internal override void OnGone() => Tell("Gone");
}

[RunOrder(-5)]
public sealed class EarlyProbe : Probe;

/// <summary>Tells only what happens seldom.</summary>
public class QuietProbe : Probe
{
    protected internal override void OnBegin() { }
    protected internal override void OnFrame() { }
    protected internal override void OnLate() { }
}
