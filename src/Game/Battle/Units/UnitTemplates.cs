/*
 * Assembles the object trees of units in code. A Make method for a fighting unit creates an
 * inactive object, adds its modules in the order they will be initialised, attaches view, collider
 * and anchors, and activates the object last. The helpers feed each other through the unit:
 * AddView sets Anim and TrShadow, AddBody reads HitDistance, AddHealth reads the DamageAnchor set
 * by AddAnchors, and AddSpacer regroups parts that must already exist. AddTo connects the makers
 * to the pools, where the requested name selects the maker and the figure.
 */
using Thornvale.Game.Battle.Bosses;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Feedback;
using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Battle.Staging;
using Thornvale.Game.Ui.Battle;

namespace Thornvale.Game.Battle.Units;

/// <summary>
/// Builds the scene objects of units: "Enemy_Hedgehog_2" and "Boss_Mandrill" from their figures in content/figures/monsters, and the hero.
/// </summary>
public static class UnitTemplates
{
    /// <summary>
    /// A prefix both selects the maker in AddTo and is cut off the name inside that maker.
    /// </summary>
    const string EnemyPrefix = "Enemy_", BossPrefix = "Boss_", PetPrefix = "Pet_", Carriage = "Gem_Carriage", GoldSloth = "GoldSloth";
    /// <summary>
    /// The caps keep hands, damage numbers and speech at a usable height on tall units; HeroHeight
    /// comes to 2.4 * 1.18 = 2.832.
    /// </summary>
    const float ShadowSize = .0115f, HeroHeight = 2.4f * HeroSize, HighestShot = 1.8f, HighestNumber = 3.1f, HighestSpeech = 5;

    /// <summary>Figures lean back to face the camera, so anchors at head height are raised by this factor.</summary>
    const float Upright = 1.2f;

    /// <summary>Factors on the drawings' sizes.</summary>
    const float HeroSize = 1.18f, BeastSize = .86f, BossSize = .72f;

    /// <summary>The hero is sorted this much nearer, so that no enemy around him hides him.</summary>
    const float HeroDepthBias = -2.6f;

    /// <summary>Damage numbers appear over a boss's back and leave its face free.</summary>
    const float BossNumbersBehind = 1.1f;

    const string BossDeath = "FX_Boss_Death";

    /// <summary>
    /// Offset from the hero's feet, in place of the hand position that AddAnchors computes from the
    /// height.
    /// </summary>
    static readonly Vector3 HeroHand = new(.6f, 1.25f, 0);
    static readonly Color ShadowTint = new(1, .8f, 1, .85f);
    static readonly Color HeroFlash = new(1, .16f, .1f, .55f), BossFlash = new(1, .85f, .55f, .4f), HeroRim = new(1, .98f, .9f);

    /// <summary>The figure of a species that is not drawn under its own name; else null.</summary>
    public static string? OtherDrawingOf(string species) => species == GoldSloth ? "sloth" : BossTemplateAttribute.Find(species)?.Template.Figure;

    /// <summary>The name includes the pool's prefix.</summary>
    public static SceneObject MakeEnemy(string name)
    {
        // "Enemy_Hedgehog_2" leaves "Hedgehog_2", which gives the species "Hedgehog" and the lap
        // "~2".
        string species = SpeciesOf(name[EnemyPrefix.Length..], out string lap);
        var unit = new SceneObject(name);
        // Stays inactive until the last step, so that no component is active on a half-built unit.
        unit.SetActive(false);
        var enemy = unit.Add<Enemy>();
        // Must be set before FinishMonster, which picks the collision layer by it, and before
        // AddHealth, which picks the bar's look.
        enemy.UnitType = eUnitType.ENEMY;
        // Added ahead of the state machine because modules are initialised in this order, and the
        // state machine enters IDLE during its own Init.
        unit.Add<UnitStatModule>();
        // Exactly one state machine is added: AddStroll brings the sloth's own.
        if (species == GoldSloth) AddStroll(unit);
        else unit.Add<EnemyFSMModule>();
        unit.Add<UnitBuffModule>();
        var bar = unit.Add<UnitUIModule>();
        FinishMonster(enemy, species, lap, BeastSize);
        AddHealth(enemy, bar);
        var spacer = AddSpacer<CrowdSpacer>(enemy);
        // AddSpacer leaves the bar and the damage anchor on the unit, so they are moved here to
        // stay with the figure.
        bar.hpBar!.Object.SetParent(spacer, keepsWorldTransform: false);
        enemy.DamageAnchor!.SetParent(spacer, keepsWorldTransform: false);
        unit.SetActive(true);
        return unit;
    }

    /// <inheritdoc cref="MakeEnemy"/>
    public static SceneObject MakeBoss(string name)
    {
        string species = SpeciesOf(name[BossPrefix.Length..], out string lap);
        // The species must have a registered boss class; an unknown one fails here, before any
        // object is made.
        if (BossTemplateAttribute.Find(species) is not var (kind, template))
            throw new KeyNotFoundException($"The boss {species} has no class.");
        var unit = new SceneObject(name);
        unit.SetActive(false);
        var boss = (Boss)unit.Add(kind);
        boss.UnitType = eUnitType.BOSS;
        // The boss class names its own stat, state and UI modules, so the boss component has to be
        // added first.
        unit.Add(boss.StatModuleType);
        unit.Add(boss.StateMachine);
        unit.Add<UnitBuffModule>();
        unit.Add(boss.UIModuleType);
        // The template's size multiplies the common boss factor: a size of 1.5 gives .72 * 1.5 =
        // 1.08.
        FinishMonster(boss, species, lap, BossSize * template.Size);
        // As a child of the view, the anchor follows the figure, and AddSpacer below carries it
        // along when it moves the view.
        boss.DamageAnchor!.SetParent(boss.Anim!.Object, keepsWorldTransform: false);
        // Figures look to the right, so a smaller x lies behind the boss.
        boss.DamageAnchor.Position -= new Vector3(BossNumbersBehind, 0, 0);
        AddSpacer<BossSpacer>(boss);
        boss.DeathFx = BossDeath;
        boss.Anim.FlashColor = BossFlash;
        unit.SetActive(true);
        return unit;
    }

    /// <summary>
    /// Builds the hero directly under the given parent; AddTo registers no pool template for him.
    /// </summary>
    public static Hero MakeHero(SceneObject parent)
    {
        var unit = new SceneObject("Hero", parent);
        unit.SetActive(false);
        var hero = unit.Add<Hero>();
        hero.UnitType = eUnitType.HERO;
        unit.Add<HeroStatModule>();
        unit.Add<HeroFSMModule>();
        unit.Add<UnitBuffModule>();
        var bar = unit.Add<UnitUIModule>();
        // The weapon, costume, pet and guardian modules each get an empty child object as the root
        // for what they show.
        unit.Add<HeroWeaponModule>().trWeaponRoot = new SceneObject("Weapons", unit);
        unit.Add<HeroCostumeModule>().trCostumeRoot = new SceneObject("Costumes", unit);
        unit.Add<HeroPetModule>().trPetRoot = new SceneObject("Pets", unit);
        unit.Add<HeroGuardianModule>().trGuardianRoot = new SceneObject("Guardian", unit);

        var view = AddView<HeroAnim>(hero, "hero/hero", HeroSize);
        view.FlashColor = HeroFlash;
        hero.HitFxSize = .55f;
        var figure = view.Get<Figure>()!;
        (figure.Rim, figure.DepthBias) = (HeroRim, HeroDepthBias);
        hero.ghost = new SceneObject("Streaks", unit).Add<DashStreaks>();
        hero.ghost.Object.SetActive(false);
        view.BoneAimTr = new SceneObject("Aim", view.Object).Add<FigureBone>();
        view.BoneAimTr.Bone = "Aim";
        // HeroHeight is below the minimum in AddBody, so the collider is 3 high, not 2.832.
        AddBody(hero, HeroHeight, eUnitType.HERO);
        AddAnchors(hero, HeroHeight, .5f);
        // Replaces the (.5, 1.416) that AddAnchors has just set, so it must come after that call.
        hero.ProjectileAnchor!.Position = HeroHand;
        hero.EffectAnchor!.Add<SparedPlace>();
        AddHealth(hero, bar);
        unit.SetActive(true);
        return hero;
    }

    /// <summary>
    /// Builds the escorted carriage, which is an ALLY but is hit like the hero.
    /// </summary>
    public static SceneObject MakeCarriage(string name)
    {
        const float height = 2.4f, lookAhead = 3;
        var unit = new SceneObject(name);
        unit.SetActive(false);
        var carriage = unit.Add<GemCarriage>();
        (carriage.UnitType, carriage.HitDistance) = (eUnitType.ALLY, 1);
        carriage.TrCamAnchor = new SceneObject("Ahead", unit) { Position = new Vector3(lookAhead, 0, 0) };
        unit.Add<GemCarriageStatModule>();
        unit.Add<GemCarriageFSMModule>();
        unit.Add<UnitBuffModule>();
        var bar = unit.Add<UnitUIModule>();
        AddView<UnitAnim>(carriage, "escort/gem_carriage", 1).FlashColor = HeroFlash;
        // Passes HERO although the unit is an ALLY, because AddBody puts every other type on the
        // enemy layer.
        AddBody(carriage, height, eUnitType.HERO);
        AddAnchors(carriage, height, 0);
        // Places the bar at 2.4 * 1.2 * .9 + .1 = 2.692; the step below raises it to 3.392.
        AddHealth(carriage, bar);

        // The dungeon is lost with this bar, so it must stand out from the crowd around the carriage.
        bar.hpBar!.Object.Position += new Vector3(0, .7f, 0);
        bar.hpBar.Object.Scale = new Vector3(2.4f);
        var spacer = AddSpacer<EscortSpacer>(carriage);
        bar.hpBar.Object.SetParent(spacer, keepsWorldTransform: false);
        carriage.DamageAnchor!.SetParent(spacer, keepsWorldTransform: false);
        unit.SetActive(true);
        return unit;
    }

    /// <summary>
    /// Uses the name after the prefix unchanged as the figure's file name, without the conversion
    /// to snake case that monsters get.
    /// </summary>
    public static SceneObject MakePet(string name)
    {
        var made = new SceneObject(name);
        var pet = made.Add<PetBase>();
        pet.trPet = new SceneObject("Look", made) { Position = new Vector3(0, .8f, 0) };
        pet.figurePet = pet.trPet.Add<Figure>().Show("pets/" + name[PetPrefix.Length..]);
        return made;
    }

    internal static void AddTo(PoolRegistry pools)
    {
        Add(ePoolType.ENEMY, EnemyPrefix, MakeEnemy);
        Add(ePoolType.BOSS, BossPrefix, MakeBoss);
        Add(ePoolType.PET, PetPrefix, MakePet);
        // "Gem_Carriage" lacks the enemy prefix, so it is registered in the enemy pool under its
        // exact name.
        pools[ePoolType.ENEMY.ToEnumString()].AddTemplate(Carriage, MakeCarriage);
        pools[ePoolType.SKILL.ToEnumString()].AddTemplates(SkillTemplates.Make);

        // The prefix test also protects the makers, which cut off the prefix by length without
        // checking it. Other names yield null.
        void Add(ePoolType pool, string prefix, Func<string, SceneObject?> make) =>
            pools[pool.ToEnumString()].AddTemplates(name => name.StartsWith(prefix, StringComparison.Ordinal) ? make(name) : null);
    }

    /// <summary>Splits off the suffix "_2" or "_3" of the recoloured monsters of later chapters.</summary>
    /// <param name="lap">The mood suffix of the figure folder: "~2", "~3" or empty.</param>
    static string SpeciesOf(string key, out string lap)
    {
        // Only these two endings count: "HermitCrab_3" gives "HermitCrab" and "~3", while
        // "HermitCrab_4" would stay whole with an empty lap.
        bool isLater = key.EndsWith("_2", StringComparison.Ordinal) || key.EndsWith("_3", StringComparison.Ordinal);
        lap = isLater ? "~" + key[^1] : "";
        return isLater ? key[..^2] : key;
    }

    /// <summary>
    /// Gives the sloth its state machine and a child trigger that looks for walls and holds a
    /// reference to that machine.
    /// </summary>
    static void AddStroll(SceneObject sloth)
    {
        var feeler = new SceneObject("Feeler", sloth);
        feeler.Add<SphereTrigger>().LooksFor = BattleLayers.Wall;
        feeler.Add<EnemyGoldWallTrigger>().module = sloth.Add<EnemyGoldFSMModule>();
    }

    /// <summary>
    /// Adds what enemies and bosses share. The UI module must already be on the unit, or AddAnchors
    /// creates no stun anchor.
    /// </summary>
    static void FinishMonster(Enemy enemy, string species, string lap, float scale)
    {
        var skills = new SceneObject("Skills", enemy.Object).Add<EnemySkillController>();
        enemy.skillController = skills;
        // "HermitCrab" with lap "~2" becomes "monsters~2/hermit_crab"; GoldSloth without a lap
        // becomes "monsters/sloth".
        string figure = $"monsters{lap}/{OtherDrawingOf(species) ?? Snake(species)}";
        var view = AddView<EnemyAnim>(enemy, figure, scale);
        var size = SizeOf(view.Get<Figure>()!);
        // The lower limits keep a very small drawing from getting a tiny body.
        float height = MathF.Max(size.Y, .6f), half = MathF.Max(size.X / 2, .3f);
        // A figure 3 wide gets 1.5 * .6 = .9; from a width of 5 the limit of 1.5 holds. AddBody
        // uses the result as radius, so it is set first.
        enemy.HitDistance = MathF.Min(half * .6f, 1.5f);
        AddBody(enemy, height, enemy.UnitType);
        AddAnchors(enemy, height, enemy.HitDistance);
    }

    /// <returns>The new parent of the unit's visible parts.</returns>
    static SceneObject AddSpacer<T>(UnitBase unit) where T : FigureSpacer, new()
    {
        // Needs the view from AddView, which also sets the UnitSize read below; without it the
        // Value access throws.
        var spacer = new SceneObject("Spacer", unit.Object).Add<T>();
        var figure = unit.Anim!.Get<Figure>()!;
        // The frame is in drawing units around the feet. Its Min.X is negative behind them, hence
        // the sign change: with a unit size of .01, -40 to 60 gives .4 behind and .6 ahead.
        var frame = figure.Puppet.Data.Frame;
        float unitSize = figure.UnitSize!.Value;
        (spacer.Unit, spacer.Height) = (unit, frame.Max.Y * unitSize);
        (spacer.ReachAhead, spacer.ReachBehind) = (frame.Max.X * unitSize, -frame.Min.X * unitSize);
        // The collider and the hand anchor are not in this list, so moving the spacer shifts the
        // picture but not where the unit is hit or shoots from.
        SceneObject?[] parts = [unit.Anim.Object, unit.TrShadow, unit.EffectAnchor, unit.DialogueAnchor, unit.Object.Get<UnitUIModule>()?.AnchorStun];
        foreach (var part in parts) part?.SetParent(spacer.Object, keepsWorldTransform: false);
        return spacer.Object;
    }

    static T AddView<T>(UnitBase unit, string figure, float size) where T : UnitAnim, new()
    {
        var view = AddFigure<T>(unit.Object, figure, size, out var shadow);
        (unit.Anim, unit.TrShadow) = (view, shadow);
        return view;
    }

    internal static T AddFigure<T>(SceneObject owner, string figure, float size, out SceneObject shadow) where T : UnitAnim, new()
    {
        var body = new SceneObject("View", owner);
        var shown = body.Add<Figure>().Show(figure);
        // Must precede SizeOf, so that the measured size includes the scale factor.
        shown.UnitSize = shown.Puppet.Data.Unit * size;
        // The shadow is a separate sprite, so that it stays on the ground.
        shown.Puppet.HasShadow = false;
        shown.StopsWhenDisabled = false;
        var model = body.Add<AnimModelSpine>();
        model.saUnit = shown;
        var view = body.Add<T>();
        view.AnimModel = model;

        // A sibling of the view, not a child, so a jump of the view does not lift it.
        shadow = new SceneObject("Shadow", owner);
        var sprite = shadow.Add<Sprite>();
        sprite.Picture = Loop.Current.Rendering.Pictures.Get("places/forest/shadow");
        sprite.FacesCamera = true;
        sprite.UnitSize = ShadowSize;
        sprite.Paint = new Paint(ShadowTint);
        sprite.SortingLayer = SortingLayers.Shadow;
        var sizer = shadow.Add<UnitShadow>();
        // UnitShadow compares this object's height with the shadow's own: 4 units up, the scale is
        // divided by 1 + .25 * 4 = 2.
        sizer.target = body;
        sizer.renderer = sprite;
        // A figure 4.6 wide gets scale 1; the limits apply below a width of 1.15 and above 5.52.
        sizer.defaultScale = Math.Clamp(SizeOf(shown).X / 4.6f, .25f, 1.2f);
        return view;
    }

    /// <summary>
    /// The width spans the whole frame, but the height counts only from the feet up, so parts drawn
    /// below the ground add nothing.
    /// </summary>
    internal static Vector2 SizeOf(Figure figure)
    {
        var frame = FrameOf(figure);
        return new Vector2(frame.Size.X, frame.Max.Y);
    }

    /// <summary>The figure's picture around its feet, looking to the right, in world units.</summary>
    internal static Area FrameOf(Figure figure)
    {
        var data = figure.Puppet.Data;
        float unit = figure.UnitSize ?? data.Unit;
        return new Area(data.Frame.Min * unit, data.Frame.Max * unit);
    }

    /// <summary>
    /// HitDistance must be final before this call, because it is copied into the radius.
    /// </summary>
    static void AddBody(UnitBase unit, float height, eUnitType side)
    {
        // Projectiles fly at chest height and must not pass over small monsters.
        const float least = 3;
        var body = unit.Object.Add<CapsuleCollider>();
        body.Layer = BattleLayers.HitArea | (side == eUnitType.HERO ? BattleLayers.Hero : BattleLayers.Enemy);
        body.Radius = unit.HitDistance;
        body.Height = MathF.Max(height, least);
        // Half the height puts the capsule's lower end on the ground: a height of 3 centres it at
        // 1.5.
        body.Center = new Vector3(0, body.Height / 2, 0);
    }

    static void AddAnchors(UnitBase unit, float height, float ahead)
    {
        // Uses the height before the Upright factor; the cap takes effect from a height of 3.6.
        unit.ProjectileAnchor = Anchor("Hand", ahead, MathF.Min(height * .5f, HighestShot), unit.Object);
        // From here on heights are raised: a height of 2 becomes 2.4, with the middle at 1.008,
        // numbers at 2.16, speech at 2.28 and stars at 2.4.
        height *= Upright;
        unit.EffectAnchor = Anchor("Middle", 0, height * .42f, unit.Object);
        unit.DamageAnchor = Anchor("Over it", 0, MathF.Min(height * .9f, HighestNumber), unit.Object);
        unit.DialogueAnchor = Anchor("Mouth", 0, MathF.Min(height * .95f, HighestSpeech), unit.Object);
        unit.TrDespawnFxAnchor = Anchor("End", 0, 0, unit.Object);
        if (unit.Object.Get<UnitUIModule>() is { } signs) signs.AnchorStun = Anchor("Stars", 0, height, unit.Object);

        static SceneObject Anchor(string name, float x, float y, SceneObject parent) => new(name, parent) { Position = new Vector3(x, y, 0) };
    }

    /// <summary>
    /// Call it after AddAnchors and before the damage anchor gets another parent, since the bar
    /// copies that anchor's position.
    /// </summary>
    static void AddHealth(UnitBase unit, UnitUIModule module)
    {
        var bar = new SceneObject("Health", unit.Object) { Position = unit.DamageAnchor!.Position + new Vector3(0, .1f, 0) };
        module.hpBar = bar.Add<HPBar>();
        bar.Add<HealthBarVisual>().IsFriendly = unit.UnitType is eUnitType.HERO or eUnitType.ALLY;
    }

    /// <summary>Converts "HermitCrab" to "hermit_crab".</summary>
    static string Snake(string name)
    {
        var letters = new System.Text.StringBuilder();
        foreach (char letter in name)
        {
            // No underscore is put at the start or after an existing one, so "Gem_Carriage"
            // becomes "gem_carriage".
            if (char.IsUpper(letter) && letters.Length > 0 && letters[^1] != '_') letters.Append('_');
            letters.Append(char.ToLowerInvariant(letter));
        }
        return letters.ToString();
    }
}
