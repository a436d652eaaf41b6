namespace Thornvale.Game.Systems.Dream;

/// <summary>Shows the elements that belong to the season's theme, and hides those of the other themes.</summary>
public sealed class DreamThemeElement : Component
{
    public sealed class DreamThemeElementBundle
    {
        public eDreamTheme type;
        public List<SceneObject> listGo = [];
    }

    public List<DreamThemeElementBundle> listBundle = null!;

    /// <summary>False shows the season's theme outside the dream too.</summary>
    public bool isAllOffWhenNotInDream { get; set; } = true;

    public void UpdateTheme()
    {
        bool isShown = !isAllOffWhenNotInDream || PDManager.Theme == eGameTheme.DREAM;
        foreach (var bundle in listBundle)
            foreach (var element in bundle.listGo) element.SetActive(isShown && bundle.type == DreamSystem.GetTheme());
    }

    public void Register() => DreamSystem.RegisterDreamThemeElement(this);

    public void UnRegister() => DreamSystem.UnRegisterDreamThemeElement(this);

    protected override void Enabled()
    {
        Register();
        UpdateTheme();
    }

    protected override void Disabled() => UnRegister();
}
