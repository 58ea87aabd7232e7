using System.Collections;

namespace Tarnwel.Engine.Tests;

/// <summary>A component that writes down what happens to it and can do something on each occasion.</summary>
public class Probe : Component
{
    /// <summary>What has happened to all probes: each time the object's name and the occasion, such as "aFrame".</summary>
    public static readonly List<string> Told = [];

    /// <summary>What this probe does on an occasion, such as "Frame".</summary>
    public readonly Dictionary<string, Action> Do = [];

    /// <summary>Returns what has happened since the last call.</summary>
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

    /// <summary>A routine that tells the number of waits that are over: "0" as it begins, "1" after the first.</summary>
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

/// <summary>Leaves out Begin, Frame and Late.</summary>
public class QuietProbe : Probe
{
    protected internal override void OnBegin() { }
    protected internal override void OnFrame() { }
    protected internal override void OnLate() { }
}
