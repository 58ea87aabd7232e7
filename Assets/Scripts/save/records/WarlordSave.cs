namespace Tarnwel;

/// <summary>The warlords. In the numbers made of bits, 1 is the left side and 2 the right one.</summary>
[Serializable]
public sealed class WarlordSave
{
    /// <summary>Sides on which a warlord has come down or is falling.</summary>
    public int sides;

    /// <summary>
    /// Grams that players have paid each warlord for an attack; during a paid attack the full price, until its target falls.
    /// </summary>
    public float paidLeft, paidRight;

    /// <summary>
    /// Sides whose warlord goes to the boss only with the titan (bossFear), and whose warlord still has a victory to celebrate
    /// (parade).
    /// </summary>
    public int bossFear, parade;

    /// <summary>The warlords' attacks that are under way, from the gathering of the squad on.</summary>
    public List<WarlordRunSave> runs = [];
}
