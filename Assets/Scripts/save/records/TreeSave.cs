namespace Tarnwel;

/// <summary>
/// The tree core with its dome, its plinth and the weed beside it. What tells how far or how much is from 0 to 1, unless it has
/// a unit.
/// </summary>
[Serializable]
public sealed class TreeSave
{
    /// <summary>
    /// Pixels from the headquarters beyond which the tree never stands, as the first cave lies there at the latest.
    /// </summary>
    const double BEFORE_CAVES = 7000;

    /// <summary>World x of the tree. NaN in a damaged file: it then gets a new place.</summary>
    [Within(-BEFORE_CAVES, BEFORE_CAVES)] public float x = float.NaN;

    /// <summary>A <see cref="TreeCore.Stage"/>. While a gardener works, it is the one in which the tree called for him.</summary>
    [Choice(typeof(TreeCore.Stage))] public int at;

    /// <summary>Level of the tree, 0 to 5.</summary>
    public int level;

    /// <summary>Grams in the tree, seconds in its stage, and how much stands of a dome that is being built or taken down.</summary>
    public float energy, stageT, domeGrow;

    /// <summary>Size of the dome, 1 to 5; 0 for none.</summary>
    public int domeLevel;

    /// <summary>
    /// wear: hit points that the dome has lost; −1 in older files. These have the number of the dome's cracked picture in cracks,
    /// which is no longer written.
    /// </summary>
    public float wear = -1;
    public int cracks;

    /// <summary>Shards of the last dome: how far they are swept up, and whether there are any.</summary>
    public float swept;
    public bool shards;

    /// <summary>Seconds of welding that haven't closed a pixel yet.</summary>
    public float mendT;

    /// <summary>
    /// raidCall: thieves are called. oxyLet: the oxygen is out. openGo: the dome comes down for the release. openPaid: the
    /// release is paid.
    /// </summary>
    public bool raidCall, oxyLet, openGo, openPaid;

    /// <summary>Seconds of the whole wait for the release, and the day of the release; 0 while none is set.</summary>
    public float openSpan;
    public int openDay;

    /// <summary>
    /// gatherHold: seconds for which the robots still stay after the release. grown: how far the tree has grown towards the next
    /// level. freeGrow: how far it has grown after the release. gasFill: how full of gas the dome is.
    /// </summary>
    public float gatherHold, grown, freeGrow, gasFill;

    /// <summary>Whether the tree has been planted before, and whether robots have yet to marvel at that.</summary>
    public bool marvelled, marvelWaits;

    /// <summary>Day on which the tree last gained a level; −1 for none.</summary>
    public int grewOnSol = -1;

    /// <summary>How far the tree has withered, and its seconds without water: those in acid rain count double.</summary>
    public float wither, thirstT;

    /// <summary>Seconds until somebody looks after a tree that needs nothing.</summary>
    public float careWait = 20;

    /// <summary>
    /// True while a thief carries the tree's remains, or they lie somewhere. After a load they lie at lostX in either case.
    /// </summary>
    public bool lostAlive;

    /// <summary>Level that the lost tree had, and world x of its remains.</summary>
    public int lostLevel;
    public float lostX;

    /// <summary>
    /// Nights on which thieves will still come for the lost tree, −1 for the usual number; and whether one is called tonight.
    /// </summary>
    public int lostHunts = -1;
    public bool huntCall;

    /// <summary>How far the lost tree has faded.</summary>
    public float lostFade;

    /// <summary>Whether a raid has ruined the plinth.</summary>
    public bool plinthRazed;

    /// <summary>
    /// plinthEnergy: grams paid for the plinth's repair. plinthFixed: how far the repair has come. plinthWant, plinthPaying:
    /// grams that the tree asks for, and those of them that are paid.
    /// </summary>
    public float plinthEnergy, plinthFixed, plinthWant, plinthPaying;

    /// <summary>Bit mask of the tree's levels at which a weed has grown.</summary>
    public int weedGrown;

    /// <summary>True if there is a weed, or a stain of one.</summary>
    public bool weedAt;

    /// <summary>World x of the weed, and the side to which it leans: −1 or 1.</summary>
    public float weedX;
    public int weedDir = 1;

    /// <summary>How watered the weed looks, and grams that were poured into it.</summary>
    public float weedDrink, weedFill;

    /// <summary>Whether only a stain is left of the weed, and the day on which it burst.</summary>
    public bool weedStain;
    public int weedPopDay;
}
