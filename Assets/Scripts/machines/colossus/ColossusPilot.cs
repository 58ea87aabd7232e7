namespace Tarnwel;

/// <summary>The colossus as the body of every player inside it.</summary>
[NotSaved("тело игрока в Колоссе: часть Колосса в игре, его запись — ColossusSave")]
public sealed class ColossusPilot : MachinePilot
{
    public ColossusField Field;

    public override bool IsWhole => true;

    protected override void OnFrame()
    {
        if (Field.Lives()) (Vx, Facing) = (Field.Vx, Field.Face);
    }
}
