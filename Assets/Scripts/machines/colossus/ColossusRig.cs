namespace Tarnwel;

/// <summary>The colossus itself: its gait, its lift and its riders.</summary>
public sealed partial class ColossusRig : Component
{
    public int Facing = 1;

    /// <summary>A player drives it, or drives another machine.</summary>
    public bool Manned, Elsewhere;

    /// <summary>Riders have just sat down; whoever reads it clears it.</summary>
    public bool Seated;
    [Unbuilt] public SpriteRenderer Body => null;

    [Unbuilt] public void Init(int order) { }

    /// <summary>One frame; answers how far it wants to move.</summary>
    [Unbuilt] public float Drive(float axis, float dt) => 0;

    /// <summary>The world let it move less than it wanted.</summary>
    [Unbuilt] public void Held(float wanted, float got) { }
}
