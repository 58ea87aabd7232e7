namespace Tarnwel;

/// <summary>
/// The tree core with its dome, its plinth and the weed beside it. Most fields are explained in <see cref="TreeCore"/>, which has
/// them under the same names; those that begin with "plinth" or "weed" in <see cref="Plinth"/> and <see cref="Weed"/>.
/// </summary>
[Serializable]
public sealed class TreeSave
{
    public float x;

    /// <summary>A <see cref="TreeCore.Stage"/>.</summary>
    public int at;

    public int level;
    public float energy, stageT, domeGrow;
    public int domeLevel;

    /// <summary>Damage to the dome. Older files have −1, and the number of the dome's picture in its place.</summary>
    public float wear = -1;
    public int cracks;
    public float swept;
    public bool shards;
    public float mendT;
    public bool raidCall, oxyLet, openGo, openPaid;
    public float openSpan;
    public int openDay;

    public float gatherHold, grown, freeGrow, gasFill;
    public bool marvelled, marvelWaits;
    public int grewOnSol = -1;
    public float wither, thirstT;
    public float careWait = 20;

    /// <summary>The tree that a thief has dropped somewhere.</summary>
    public bool lostAlive;

    public int lostLevel;
    public float lostX;
    public int lostHunts = -1;
    public bool huntCall;
    public float lostFade;

    public bool plinthRazed;
    public float plinthEnergy, plinthFixed, plinthWant, plinthPaying;

    public int weedGrown;

    /// <summary>True if there is a weed.</summary>
    public bool weedAt;
    public float weedX;
    public int weedDir = 1;
    public float weedDrink, weedFill;
    public bool weedStain;
    public int weedPopDay;
}
