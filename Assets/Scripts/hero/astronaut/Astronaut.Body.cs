namespace Tarnwel;

public partial class Astronaut
{
    [Unbuilt] public override float TopSpeed => 0;
    [Unbuilt] public override bool IsWhole => false;
    public override bool Machine => false;
    [Unbuilt] public override bool Exposed => false;
    [Unbuilt] public override bool SecretGuest => false;
    [Unbuilt] public override bool InCutscene => false;
    [Unbuilt] public override Rect? Body => null;

    [Unbuilt] public override bool HitByEnemy(float grams) => false;
    [Unbuilt] public override void Shaken(float grams) { }
    [Unbuilt] public override bool Lashed(float grams, float fromX, float knock) => false;

    /// <summary>Nothing pushes him.</summary>
    public override void Knock(float vx) { }

    public float CamX => X;
    public float CamVx => Vx;
    public int CamFace => Facing;
    [Unbuilt] public float CamTop => 0;
}
