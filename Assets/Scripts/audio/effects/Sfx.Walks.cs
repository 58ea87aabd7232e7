namespace Tarnwel;

// A sound's pitch may "walk": it changes from one repeat to the next.
public sealed partial class Sfx
{
    [Lasting(Because.SETTING)] static readonly Dictionary<string, PitchWalkCfg> walks = [];
    [Lasting("высота идёт дальше и в новом мире")] static readonly Dictionary<string, PitchWalkState> walkState = [];

    /// <summary>Sets how a sound's pitch walks; null, or a walk that is switched off, ends it.</summary>
    public static void SetWalk(string id, PitchWalkCfg cfg)
    {
        if (cfg is { on: true }) walks[id] = cfg;
        else walks.Remove(id);
    }

    /// <summary>
    /// Moves a sound's pitch walk on by a step, and returns the factor on the pitch of its next repeat. Call it once for each.
    /// </summary>
    static float WalkRatio(string id)
    {
        if (!walks.TryGetValue(id, out var cfg)) return 1;
        if (!walkState.TryGetValue(id, out var state)) walkState[id] = state = new();
        return PitchWalkState.Ratio(state.Next(cfg, (float)Time.RealNow));
    }

    /// <summary>Notes that a sound still plays, so that its pitch walk doesn't start again.</summary>
    static void WalkTouch(string id)
    {
        if (walks.ContainsKey(id) && walkState.TryGetValue(id, out var state)) state.Touch((float)Time.RealNow);
    }
}
