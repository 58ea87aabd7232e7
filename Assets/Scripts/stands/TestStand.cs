namespace Tarnwel;

/// <summary>A test stand that takes the world's place while it is open. Only one is open at a time.</summary>
public abstract class TestStand : Component
{
    /// <summary>The stand's own lists of things, which take the place of the world's while it is open.</summary>
    protected readonly World.Roster roster = new();
    protected World w;

    /// <summary>Parent of all things on the stand; null while it is closed.</summary>
    protected SceneObject root;

    public bool IsOpen => root != null;
    public bool HeroHere => IsOpen && w.HeroOnStand;

    /// <summary>Whether the hero's beam looks for targets on this stand, as it does in the world.</summary>
    public virtual bool AimsBeam => true;

    public virtual void Init(World world) => w = world;

    /// <summary>Opens the stand with an empty stage, at the beginning of a day.</summary>
    public void Open()
    {
        // InScreen: a player has the factory's screen open.
        if (IsOpen || w.InScreen) return;
        w.OpenStand.Alive()?.Close();
        w.OpenStand = this;
        root = w.LendStage(GetType().Name + "Stage", roster);
        (w.CycleT, w.IsNight, w.Daylight) = (0, false, 1);
        SetUp();
    }

    public void Close()
    {
        if (!IsOpen) return;
        PackUp();
        w.OpenStand = null;
        root = null;
        w.TakeStageBack();
    }

    /// <summary>Puts the stand's things on the empty stage.</summary>
    protected abstract void SetUp();

    /// <summary>
    /// Called after <see cref="SetUp"/> if the developer loads a stand that he has saved, once its saved things are on the stage.
    /// </summary>
    public virtual void Resumed() { }

    /// <summary>Called before the stage is removed with all its things, so that the stand forgets them.</summary>
    protected virtual void PackUp() { }

    /// <summary>Called in every frame while the stand is open, in place of the game's own steps.</summary>
    public abstract void Tick(float dt);
}
