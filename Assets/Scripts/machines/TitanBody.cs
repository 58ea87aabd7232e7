namespace Tarnwel;

/// <summary>
/// The titans that creatures may attack: the one in the world and those of test stands, but neither colossus nor warlord.
/// Destroyed ones are dropped when somebody looks for the nearest.
/// </summary>
public static class TitanBody
{
    [Party] static readonly List<ITitanBody> all = [];

    public static void Add(ITitanBody b)
    {
        if (!all.Contains(b)) all.Add(b);
    }

    public static void Remove(ITitanBody b) => all.Remove(b);

    /// <summary>Returns the living body that is nearest to x, or null. At a tie it is the one that was added last.</summary>
    public static ITitanBody Nearest(float x)
    {
        ITitanBody best = null;
        for (int i = all.Count - 1; i >= 0; i--)
        {
            var body = all[i];
            if (!body.Lives()) all.RemoveAt(i);
            else if (body.BodyAlive && (best == null || Math.Abs(body.BodyX - x) < Math.Abs(best.BodyX - x))) best = body;
        }
        return best;
    }
}
