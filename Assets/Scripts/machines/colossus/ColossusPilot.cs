namespace Tarnwel;

/// <summary>The colossus as a player's body.</summary>
[NotSaved("пилот Колосса: кто внутри, пишет запись Колосса")]
public sealed partial class ColossusPilot : PlayerBody
{
    [Unbuilt] public override float TopSpeed => 0;
    [Unbuilt] public override bool IsWhole => false;
    [Unbuilt] public override bool Machine => false;
    [Unbuilt] public override bool Exposed => false;
    [Unbuilt] public override bool SecretGuest => false;
    [Unbuilt] public override bool InCutscene => false;
    [Unbuilt] public override Rect? Body => null;

    [Unbuilt] public override bool HitByEnemy(float grams) => false;
    [Unbuilt] public override void Shaken(float grams) { }
    [Unbuilt] public override bool Lashed(float grams, float fromX, float knock) => false;
    [Unbuilt] public override void Knock(float vx) { }
}
