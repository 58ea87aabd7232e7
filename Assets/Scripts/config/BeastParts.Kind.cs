using System.Reflection;

namespace Tarnwel;

public static partial class BeastParts
{
    public sealed class Kind : RaidKind<Kind>
    {
        /// <summary>
        /// Parts of which the names of the kind's sheets consist: id, chassis and act; id and act; or the id alone.
        /// </summary>
        public enum Naming { Full, Act, Solo }

        Func<GameConfig.EnemyCfg, float> firstNight;
        Func<GameConfig.EnemyCfg, float> pace;
        float bodyHp;

        /// <summary>First part of the names of the kind's sheets.</summary>
        public string Id { get; }

        /// <summary>
        /// Pixels above the creature's feet at which shooters aim, unless its class has an AimHeight of its own.
        /// </summary>
        public float Aim { get; }

        /// <summary>The chassis (legs, wheels …) of which each creature gets one; empty for a kind without a choice.</summary>
        public IReadOnlyList<Gear> Gears { get; }

        /// <summary>The act in which the kind moves, as its sheets are named: "walk", "fly" …</summary>
        public string Walk { get; private set; } = "walk";

        /// <summary>Sheet with the kind's picture in the settings; null for a frame of its walk.</summary>
        public string Portrait { get; private set; }

        /// <summary>Sheet that stands for the kind on the raids' test ground; null for its walk.</summary>
        public string Badge { get; private set; }

        /// <summary>How the kind's sheets are named.</summary>
        public Naming Letters { get; private set; } = Naming.Full;

        /// <summary>Whether the kind comes out by day, to be in its place before the crowd.</summary>
        public bool Early { get; private set; }

        /// <summary>
        /// Frames per second of the kind's walk where it isn't a living creature: in previews, and when a player becomes one.
        /// </summary>
        public float ViewFps { get; private set; } = 8;

        /// <summary>Pixels per second at which the kind walks in previews; 0 for its own speed.</summary>
        public float ViewSpeed { get; private set; }

        /// <summary>Whether the kind's walk is drawn facing left; that of all others faces right.</summary>
        public bool Mirror { get; private set; }

        /// <summary>Name and hit points of a part that protects the body, such as a roller's ball; null and 0 without one.</summary>
        public string ShieldTitle { get; private set; }
        public float ShieldHp { get; set; }

        /// <summary>The setting for the hit points of the body, of a chain's vertebra or of one flea; null if they are fixed.</summary>
        public FieldInfo HpField { get; private set; }

        /// <summary>Hit points of the body. A setting of 0 counts as 0.1: nothing could kill fleas that have none.</summary>
        public float BodyHp => HpField == null ? bodyHp : Math.Max((float)HpField.GetValue(GameConfig.I.enemies), 0.1f);

        /// <summary>How many of the kind come on its first night at most, on average for each side; 0 for no limit.</summary>
        public int FirstNight => Whole(firstNight);

        public Kind(string title, string id, float aim, params Gear[] gears)
        {
            Title = title;
            (Id, Aim, Gears) = (id, aim, gears);
        }

        /// <summary>Returns a random chassis; null if the kind has no choice of them.</summary>
        /// <param name="dice">Null for the game's own.</param>
        public Gear Roll(RaidPlan.Dice dice = null) =>
            Gears.Count == 0 ? null : Gears[RaidPlan.Dice.Or(dice).Range(0, Gears.Count)];

        public float Speed(Gear gear) => gear?.Speed ?? pace?.Invoke(GameConfig.I.enemies) ?? 0;

        public string Sheet(Gear gear, string act)
        {
            if (Letters == Naming.Solo) return Id;
            return gear == null || Letters == Naming.Act ? $"{Id}_{act}" : $"{Id}_{gear.Key}_{act}";
        }

        public void SetBodyHp(float hp)
        {
            hp = Math.Max(0, hp);
            if (HpField == null) bodyHp = hp;
            else HpField.SetValue(GameConfig.I.enemies, hp);
        }

        public void SetShieldHp(float hp) => ShieldHp = Math.Max(0, hp);

        // The rest fills in a row of the catalogue; each call returns the kind itself, so that they can be chained.

        /// <summary>Fixed hit points of the body.</summary>
        public Kind Hp(float hp)
        {
            bodyHp = hp;
            return this;
        }

        /// <summary>The setting that holds the body's hit points.</summary>
        public Kind HpIn(string name)
        {
            HpField = typeof(GameConfig.EnemyCfg).GetField(name);
            if (HpField == null) Log.Error($"BeastParts: у «{Title}» нет поля жизней {name} в настройках");
            return this;
        }

        public Kind Moving(string act)
        {
            Walk = act;
            return this;
        }

        /// <summary>The names of the sheets lack the chassis: "gimlet_swim".</summary>
        public Kind Plain()
        {
            Letters = Naming.Act;
            return this;
        }

        /// <summary>The kind has one sheet, named after its id alone.</summary>
        public Kind Alone()
        {
            Letters = Naming.Solo;
            return this;
        }

        /// <summary>Walking speed of a kind without a choice of chassis.</summary>
        public Kind Paced(Func<GameConfig.EnemyCfg, float> speed)
        {
            pace = speed;
            return this;
        }

        /// <summary>Sets <see cref="ViewFps"/>, <see cref="ViewSpeed"/> and <see cref="Mirror"/>.</summary>
        public Kind Shown(float fps, float speed = 0, bool mirror = false)
        {
            (ViewFps, ViewSpeed, Mirror) = (fps, speed, mirror);
            return this;
        }

        /// <summary>Tells where the nose that touches the prey is in each frame of a sheet; see <see cref="AddNose"/>.</summary>
        public Kind Nose(string sheet, string frames)
        {
            AddNose(sheet, frames);
            return this;
        }

        public Kind Portraited(string sheet)
        {
            Portrait = sheet;
            return this;
        }

        public Kind Badged(string sheet)
        {
            Badge = sheet;
            return this;
        }

        /// <summary>Lets the kind come out by day, ahead of the night's crowd.</summary>
        public Kind Morning()
        {
            Early = true;
            return this;
        }

        /// <summary>A part with hit points of its own that protects the body.</summary>
        public Kind Shield(string title, float hp)
        {
            (ShieldTitle, ShieldHp) = (title, hp);
            return this;
        }

        /// <summary>Sets where <see cref="FirstNight"/> comes from.</summary>
        public Kind First(Func<GameConfig.EnemyCfg, float> firstNight)
        {
            this.firstNight = firstNight;
            return this;
        }
    }
}
