// Lets GlobalUsings.cs name an area before it has a type.
namespace tovo.Accounts { }

namespace tovo.Alliances { }

namespace tovo.Boosts { }

namespace tovo.Chat { }

namespace tovo.City { }

namespace tovo.Construction { }

namespace tovo.Core { }

namespace tovo.Events { }

namespace tovo.Heroes { }

namespace tovo.Items { }

namespace tovo.Map { }

namespace tovo.MapScreens { }

namespace tovo.Marches { }

namespace tovo.Metrics { }

namespace tovo.Monsters { }

namespace tovo.Net { }

namespace tovo.Quests { }

namespace tovo.Reports { }

namespace tovo.Store { }

namespace tovo.Troops { }

namespace tovo.Tutorial { }

namespace tovo.UI { }

namespace Zund.Services { }
