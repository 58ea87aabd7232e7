namespace Tarnwel;

/// <summary>The workshop that prints backpacks.</summary>
[Serializable]
public sealed class PackWorkshopSave
{
    /// <summary>World x of the workshop; NaN if the file has none, and the game then chooses one.</summary>
    [Within(-PlacesSave.OUTERMOST, PlacesSave.OUTERMOST, Beyond = PlacesSave.BASE)] public float x = float.NaN;

    /// <summary>A <see cref="PackWorkshop.Phase"/>. Waking is saved as Asleep, and Handing as Ready or Spent.</summary>
    [Choice(typeof(PackWorkshop.Phase))] public int state;

    /// <summary>Number of the sol (day of the planet) on which printing began; 0 if it never did.</summary>
    public int wakeDay;

    /// <summary>The moment at which printing began, in sols: in the middle of sol 5 this is 5.5.</summary>
    public float wakeSol;

    /// <summary>Title of the next backpack's shape, for people who read the file: the game chooses it again.</summary>
    public string pack;

    /// <summary>True once the world was slowed for the first visitor.</summary>
    public bool slowSeen;
}
